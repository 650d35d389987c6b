/*
 * Compares the damage after resistance with the present poison, then tries the chance, and places
 * the condition with its damage buff.
 */
namespace kvo.battle;

/// <summary>Takes life again and again. Only a stronger poison replaces the present one.</summary>
[TalentKind(eBuffType.Poison)]
public sealed class TalentActionAddPoison : TalentActionAddAilment
{
    protected internal override int ParamRequiredCount => 2;

    protected override CharacterStatus.Type StatusType => CharacterStatus.Type.Poison;

    protected override void Afflict(Character target, in TalentCall call)
    {
        int damage = target.Status.Resistance.CalcValue(CharacterStatusResistance.Type.PoisonDamage, GetParam(1));
        // If 100 is resisted down to 40, a present poison of 40 or 50 stays and no chance is
        // rolled.
        if (target.Status.PoisonDamage >= damage) return;
        if (!Hits(GetParam(0), target, CharacterStatusResistance.Type.Poison)) return;

        int terminal = GetParam(2);
        AddTargetBuff(eBuffType.Poison, call, target, null, terminal);
        // StatusType makes the damage end with the poison.
        AddTargetBuff(eBuffType.PoisonDamage, call, target, CreateParams(damage), terminal, StatusType);
    }
}
