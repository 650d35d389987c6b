namespace kvo.battle;

/// <summary>A condition that characters can resist or be safe from: each of them is asked.</summary>
public abstract class TalentActionAddAilment : TalentActionAddStatusBuff
{
    protected override bool IsConditionCheck => false;

    protected abstract CharacterStatus.Type StatusType { get; }

    protected internal sealed override void ActExecute(in TalentCall call)
    {
        foreach (var target in GetTargetCharacters(call))
            if (!target.Status.IsInvalid(StatusType) && !target.Status.Resistance.IsMax(StatusType))
                Afflict(target, call);
    }

    protected abstract void Afflict(Character target, in TalentCall call);

    /// <summary>A duration as long as he can't resist it; null when nothing of it is left.</summary>
    protected static int? Shorten(int terminal, Character target, CharacterStatusResistance.Type resistance)
    {
        if (terminal < 1) return terminal;

        int left = target.Status.Resistance.CalcValue(resistance, terminal);
        return left < 1 ? null : left;
    }

    /// <summary>A chance that he lessens.</summary>
    protected static bool Hits(int percent, Character target, CharacterStatusResistance.Type resistance) =>
        IsActivationRandomAbility(target.Battle, target.Status.Resistance.CalcValue(resistance, percent));
}
