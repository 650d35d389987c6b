namespace kvo.battle;

/// <summary>All shots on their way.</summary>
public sealed partial class MissileManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public void Action() => throw new NotImplementedException();

    /// <summary>Only those fly that were shot while the clock stood still.</summary>
    public void HeldAction() => throw new NotImplementedException();

    /// <summary>Makes a shot at somebody. After its settings it is handed to <see cref="AddMissile"/>.</summary>
    /// <param name="hit">What it does to whom it meets, without anybody to hit.</param>
    /// <param name="attackerGroup">On whose side it flies.</param>
    public Missile CreateMissile(cMissileData row, DamageCalculator? hit, Vector2 shotPos, BattleObject target, eBattleObjectType attackerGroup) =>
        throw new NotImplementedException();

    /// <summary>Makes a shot at a place.</summary>
    public Missile CreateMissile(cMissileData row, DamageCalculator? hit, Vector2 shotPos, Vector2 targetPos, eBattleObjectType attackerGroup) =>
        throw new NotImplementedException();

    public void AddMissile(Missile? missile) => throw new NotImplementedException();

    /// <summary>Somebody is gone: whoever aims at him loses him.</summary>
    public void LostMissileTarget(BattleObject target) => throw new NotImplementedException();

    /// <summary>Some missile is flying and not stopped.</summary>
    public bool IsEnableDoingMissile => throw new NotImplementedException();
}
