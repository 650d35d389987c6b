namespace kvo.battle;

/// <summary>Lets the unit on a circle play a motion.</summary>
[TalentKind(TalentDefine.Type.ChangePlayerMotion)]
public sealed class TalentActionChangePlayerMotion : TalentActionChangeMotion
{
    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) => CallChangeAnimation(
        data.Battle.SummonPointManager.GetSummonPoint(GetParam(0))?.GetSummonCharacter(),
        (CharacterState.Type)GetParam(1));
}
