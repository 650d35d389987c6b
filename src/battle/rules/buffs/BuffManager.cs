namespace kvo.battle;

/// <summary>Lets all buffs of the battle work, once in each step.</summary>
public sealed partial class BuffManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();

    public void AddAreaBuff(BuffArea area) => throw new NotImplementedException();
    public void RemoveAreaBuff(BuffArea area) => throw new NotImplementedException();

    /// <summary>Works out at once what the buffs make of somebody, without waiting for the step.</summary>
    public void UpdateBuffStatus(BattleObject target) => throw new NotImplementedException();

    /// <summary>What the areas would make of a unit at a place. It changes nothing but <paramref name="param"/>.</summary>
    public void UpdateBuffStatus(CharacterDataBase characterData, BuffParamData param, Vector2 place) => throw new NotImplementedException();
}
