namespace kvo.battle;

/// <summary>Whoever fights: he has life, abilities, buffs, and an end.</summary>
public abstract partial class BattleObject(GameSystem battle) : AttackObject(battle)
{
    /// <summary>His number among those of his kind, by which recorded commands call him.</summary>
    public int AppIndex => throw new NotImplementedException();

    protected override void StartAttack() => throw new NotImplementedException();
    protected override void EndAttack() => throw new NotImplementedException();
}
