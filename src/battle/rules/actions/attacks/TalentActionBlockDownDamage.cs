namespace kvo.battle;

/// <summary>Blows at somebody who is down let him rise sooner.</summary>
public sealed class TalentActionBlockDownDamage() : TalentActionInBlow(Trigger.Block, Activate.AfterDamageForBlocker)
{
    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Option is { } option)
            GetTargetBattleObject(call)?.DownData?.AddDownDamage(option.GetData(TalentOption.ValueType.Damage));
    }
}
