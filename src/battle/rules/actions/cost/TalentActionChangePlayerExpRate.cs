namespace kvo.battle;

/// <summary>Whoever asks what the quest teaches the player hears of more experience.</summary>
public sealed class TalentActionChangePlayerExpRate : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.PlayerExp, GetParam(0));
}
