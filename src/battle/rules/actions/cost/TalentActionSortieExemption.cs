namespace kvo.battle;

/// <summary>The owner takes no place among the units on the field.</summary>
[TalentKind(TalentDefine.Type.SortieExemption)]
public sealed class TalentActionSortieExemption : TalentActionOrganize
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.SortieCount, 0);
}
