namespace kvo.battle;

/// <summary>The unit on a circle plays a motion.</summary>
public sealed class TalentActionChangePlayerMotion : TalentActionChangeMotion
{
    protected override IEnumerable<IShown?> ExecuteFunction(MainPhaseFunctionData data) => CallChangeAnimation(
        data.Battle.SummonPointManager.GetSummonPoint(GetParam(0))?.GetSummonCharacter(),
        (CharacterState.Type)GetParam(1));
}
