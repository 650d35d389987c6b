namespace kvo.battle;

/// <summary>The battle is won when this time is over.</summary>
[TalentKind(TalentDefine.Type.SetTimeLimitWin)]
public sealed class TalentActionSetTimeLimitWin : TalentActionSetTimeLimit
{
    protected override bool BringsVictory => true;
}
