/*
 * Activates a barrier on each target character that isn't a token, with its kind from parameter 0
 * and its value from parameter 1; a call without an owner does nothing.
 */
namespace kvo.battle;

/// <summary>A barrier that takes whole blows until it breaks.</summary>
[TalentKind(TalentDefine.Type.AddBarrier)]
public sealed class TalentActionAddBarrier : TalentAction
{
    protected internal override int ParamRequiredCount => 2;

    protected override bool IsConditionCheck => false;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not { } owner) return;

        foreach (var target in GetTargetCharacters(call))
            if (!target.IsToken) target.Barrier.Activate(owner, (Barrier.Type)GetParam(0), GetParam(1));
    }
}
