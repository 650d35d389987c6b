namespace kvo.battle;

/// <summary>Blows fill the gauge of their target until it is knocked down.</summary>
[TalentKind(TalentDefine.Type.BlockDownPoint)]
public sealed class TalentActionBlockDownPoint() : TalentActionInBlow(Trigger.Block, Activate.AfterDamageForBlocker)
{
    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Option is { } option)
            GetTargetBattleObject(call)?.DownData?.AddDownPoint(option.GetData(TalentOption.ValueType.Damage));
    }
}
