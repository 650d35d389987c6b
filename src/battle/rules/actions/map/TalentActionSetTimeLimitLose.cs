namespace kvo.battle;

/// <summary>The battle is lost when this time is over.</summary>
[TalentKind(TalentDefine.Type.SetTimeLimitLose)]
public sealed class TalentActionSetTimeLimitLose : TalentActionSetTimeLimit
{
    protected override bool BringsVictory => false;
}
