namespace kvo.battle;

/// <summary>A thing that fights for somebody, such as a trap or a lantern.</summary>
public abstract partial class Token(GameSystem battle) : BattleObject(battle)
{
    public override eBattleObjectType ObjectType => throw new NotImplementedException();

    /// <summary>What hits do to it.</summary>
    public eTokenDamageType DamageType => throw new NotImplementedException();

    public bool IsAttackToken => throw new NotImplementedException();

    /// <summary>It leaves the field at the beginning of the next step.</summary>
    /// <param name="isDead">Its talents hear of it.</param>
    public void Lost(InGameObjectData.DestroyType destroyType, bool isDead) => throw new NotImplementedException();
}
