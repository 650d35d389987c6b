namespace kvo.battle;

/// <summary>A fighter with legs: he waits, walks, attacks, falls, and may come back.</summary>
public abstract partial class Character(GameSystem battle) : BattleObject(battle)
{
    /// <param name="isPseudo">He only seems to leave: nothing is given back.</param>
    public void Evacuate(bool isPseudo) => throw new NotImplementedException();
}
