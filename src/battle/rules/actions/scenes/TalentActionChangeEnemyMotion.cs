/*
 * Finds the enemy by entry id when the queued function runs, not earlier; if there is none, the
 * base ends without waiting.
 */
namespace kvo.battle;

/// <summary>Lets an enemy play a motion.</summary>
[TalentKind(TalentDefine.Type.ChangeEnemyMotion)]
public sealed class TalentActionChangeEnemyMotion : TalentActionChangeMotion
{
    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) =>
        CallChangeAnimation(data.Battle.EnemyManager.GetObjectByEntryId(GetParam(0)), (CharacterState.Type)GetParam(1));
}
