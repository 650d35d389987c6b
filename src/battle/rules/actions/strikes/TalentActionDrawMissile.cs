/*
 * ActExecute only queues the scene. ExecuteFunction then finds both enemies by entry id, creates a
 * missile from the shooter's missile row and yields until that missile is lost. If an enemy or the
 * row is missing, it ends at once.
 */
namespace kvo.battle;

/// <summary>Lets an enemy shoot at another one while the clock stands still. The shot hurts nobody.</summary>
[TalentKind(TalentDefine.Type.DrawMissile)]
public sealed class TalentActionDrawMissile : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call) => AddMainPhaseFunction(call.Battle);

    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data)
    {
        var enemies = data.Battle.EnemyManager;
        if (enemies.GetObjectByEntryId(GetParam(0)) is not { } shooter
            || enemies.GetObjectByEntryId(GetParam(1)) is not { } target) yield break;
        if (data.Battle.Setup.Tables.MissileInfoTable.GetData(shooter.Data.MissileIndex) is not { } row) yield break;

        // The null stands where an ordinary attack passes its DamageCalculator, so this missile
        // carries no hit.
        var missile =
            data.Battle.MissileManager.CreateMissile(row, null, shooter.GetPosition(), target, shooter.ObjectType);
        data.Battle.MissileManager.AddMissile(missile);
        while (missile.GetState() != Missile.State.Lost) yield return null;
    }
}
