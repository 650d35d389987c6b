/*
 * Places the hold for the duration in parameter 0, unless the target already has one that lasts at
 * least as long.
 */
namespace kvo.battle;

/// <summary>Vines that hold their target in place. If it is held already, the longer duration counts.</summary>
[TalentKind(eBuffType.Entanglement)]
public sealed class TalentActionAddEntanglement : TalentActionAddAilment
{
    protected internal override int ParamRequiredCount => 1;

    protected override CharacterStatus.Type StatusType => CharacterStatus.Type.Entanglement;

    protected override void Afflict(Character target, in TalentCall call)
    {
        int terminal = GetParam(0);
        if (target.GetStatusBuff(StatusType) is { } present && IsLonger(present, terminal)) return;

        AddTargetBuff(eBuffType.Entanglement, call, target, null, terminal);
        // Set only together with a new hold, so a hold that stays keeps its type too.
        target.EntanglementType = GetParam(1);
    }

    /// <summary>
    /// With 30 left, a new 20 or 30 is dropped, but 0 or a negative duration replaces the hold.
    /// </summary>
    static bool IsLonger(BuffBase present, int terminal) =>
        present.IsPermanent ? terminal >= present.TerminalTime : terminal > 0 && present.RemainingTime >= terminal;
}
