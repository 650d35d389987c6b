/*
 * Looks up the attacker by its enemy entry id and the blocker by its summon point, then leaves the
 * blow to CallAttackFunction, which does nothing if either is null.
 */
namespace kvo.battle;

/// <summary>An enemy attacks the unit on a circle.</summary>
[TalentKind(TalentDefine.Type.AttackEnemyToPlayer)]
public sealed class TalentActionAttackEnemyToPlayer : TalentActionAttackUnitToUnit
{
    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) => CallAttackFunction(
        data.Battle.EnemyManager.GetObjectByEntryId(GetParam(0)),
        data.Battle.SummonPointManager.GetSummonPoint(GetParam(1))?.GetSummonCharacter());
}
