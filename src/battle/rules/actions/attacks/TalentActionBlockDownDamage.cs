namespace kvo.battle;

/// <summary>Blows at somebody who is knocked down shorten that state.</summary>
[TalentKind(TalentDefine.Type.BlockDownDamage)]
public sealed class TalentActionBlockDownDamage() : TalentActionInBlow(Trigger.Block, Activate.AfterDamageForBlocker)
{
    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Option is { } option)
            GetTargetBattleObject(call)?.DownData?.AddDownDamage(option.GetData(TalentOption.ValueType.Damage));
    }
}
