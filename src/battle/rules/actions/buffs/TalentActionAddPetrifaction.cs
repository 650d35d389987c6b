/*
 * Checks immunity and chance first, then the duration left after resistance, and only then places
 * the condition and its defence buff.
 */
namespace kvo.battle;

/// <summary>Petrifies the target, which is harder to hurt then.</summary>
[TalentKind(eBuffType.Petrifaction)]
public sealed class TalentActionAddPetrifaction : TalentActionAddAilment
{
    const int DefaultDefenseBuff = 300;

    protected internal override int ParamRequiredCount => 1;

    protected override CharacterStatus.Type StatusType => CharacterStatus.Type.Petrifaction;

    protected override void Afflict(Character target, in TalentCall call)
    {
        if (target.Status.IsPetrifactionDisable
            || !Hits(GetParam(0), target, CharacterStatusResistance.Type.Petrifaction)) return;
        // Null means that resistance left no duration, so neither buff is placed. Durations below
        // 1 pass through unshortened.
        if (Shorten(GetParam(1), target, CharacterStatusResistance.Type.PetrifactionTerminal) is not { } terminal)
            return;

        // A 0 in the row selects the default of 300.
        int defense = GetParam(2) == 0 ? DefaultDefenseBuff : GetParam(2);
        AddTargetBuff(eBuffType.Petrifaction, call, target, null, terminal);
        // Passing StatusType ties the defence to the petrifaction, so that it doesn't outlast it.
        AddTargetBuff(eBuffType.DefenseActualPlus, call, target, CreateParams(defense), terminal, StatusType);
    }
}
