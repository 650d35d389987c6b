namespace kvo.battle;

/// <summary>All ground of the battle that hits or heals.</summary>
public sealed partial class DamageFieldManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();

    /// <summary>Lays one of the table down for somebody: at his guest's feet, at a place, or at his own feet.</summary>
    /// <param name="isOwnerDeadNotDestroy">It stays when its owner is gone.</param>
    public void LayDamageField(int damageFieldId, BattleObject? owner, BattleObject? guest, Vector2? place, bool isOwnerDeadNotDestroy) =>
        throw new NotImplementedException();

    /// <summary>Makes one that isn't laid down yet: after its settings, <see cref="DamageField.AfterSetup"/> and <see cref="AddDamageField"/>.</summary>
    /// <param name="hit">What it does to whoever stands on it, without anybody to hit.</param>
    /// <param name="isOwnerDeadNotDestroy">It stays when its owner is gone.</param>
    public DamageField CreateDamageField(cDamageFieldData row, DamageCalculator hit, eBattleObjectType targetGroup, bool isOwnerDeadNotDestroy) =>
        throw new NotImplementedException();

    public void AddDamageField(DamageField? field) => throw new NotImplementedException();
}
