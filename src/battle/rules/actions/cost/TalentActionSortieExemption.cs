namespace kvo.battle;

/// <summary>The owner doesn't count among those who can be on the field at once.</summary>
public sealed class TalentActionSortieExemption : TalentActionOrganize
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.SortieCount, 0);
}
