namespace kvo.battle;

/// <summary>Base of conditions that characters can resist or be immune to. Each target is checked.</summary>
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

    /// <summary>The duration after the target's resistance; null when nothing is left of it.</summary>
    protected static int? Shorten(int terminal, Character target, CharacterStatusResistance.Type resistance)
    {
        if (terminal < 1) return terminal;

        int left = target.Status.Resistance.CalcValue(resistance, terminal);
        return left < 1 ? null : left;
    }

    /// <summary>Whether a condition takes effect. The target's resistance lowers the chance.</summary>
    protected static bool Hits(int percent, Character target, CharacterStatusResistance.Type resistance) =>
        IsActivationRandomAbility(target.Battle, target.Status.Resistance.CalcValue(resistance, percent));
}
