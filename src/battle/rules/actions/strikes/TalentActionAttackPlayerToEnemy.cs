/*
 * Mirrors the enemy's version: the first parameter is the attacker's summon point and the second
 * the enemy's entry id. If either side is null, CallAttackFunction ends without a blow.
 */
namespace kvo.battle;

/// <summary>The unit on a circle attacks an enemy.</summary>
[TalentKind(TalentDefine.Type.AttackPlayerToEnemy)]
public sealed class TalentActionAttackPlayerToEnemy : TalentActionAttackUnitToUnit
{
    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) => CallAttackFunction(
        data.Battle.SummonPointManager.GetSummonPoint(GetParam(0))?.GetSummonCharacter(),
        data.Battle.EnemyManager.GetObjectByEntryId(GetParam(1)));
}
