namespace kvo.client.units;

/// <summary>
/// Gives an ability to the unit. The player's spare ones are used first; when none is left, another unit has to give
/// its own away.
/// </summary>
public sealed partial class AttachAbilityDialog
{
    static ServerAccessManager Server => ServerAccessManager.Instance;

    int[] OwnSlots => SlotsOf(m_invId);

    public void OnRemoveButton() => Server.DetachSubSkill(m_invId, m_slot, _ => Finish(), onError: null);

    static int[] SlotsOf(int invId) => UserData.Instance.GetPossUnitFromInvId(invId)!.AttachAbilityIds;

    void OnSelect(cAbilityData ability, long stock)
    {
        if (OwnSlots[m_slot] == ability.id) Close();
        else if (stock > 0) Attach(ability.id);
        else if (HoldersOf(ability.id) is { Count: > 0 } holders) AskHolders(ability.id, holders);
        else if (OwnSlots.Contains(ability.id)) Take(m_invId, ability.id);
    }

    List<cIconKeysDataUnit> HoldersOf(int ability) =>
        [.. cIconKeysDataUnit.OwnUnits.Where(unit => unit.Id != m_invId && SlotsOf(unit.Id).Contains(ability))];

    void AskHolders(int ability, List<cIconKeysDataUnit> holders) => cMenuUnitSelect.Open(holders,
        WindowPageController.ParentType.UnitDetail, CanvasOrder.Questions, menu =>
        {
            menu.SetTitleText(cMessageExpand.GetText(eMessage.ABILITY_TAKE_FROM));
            menu.OnIconDrawAction = cell =>
            {
                if (cell is not { Data: cIconKeysDataUnit unit } || cell.GetIcon() is not UnitIcon icon) return;

                icon.ShowFooterStatus();
                icon.ShowGeneralNumber(SlotsOf(unit.Id).Count(id => id == ability));
            };
            menu.OnIconSelectAction = unit =>
            {
                menu.Close();
                Take(unit.Id, ability);
            };
        });

    /// <summary>Takes the ability from the last place in which the unit has it, and gives it to this one.</summary>
    void Take(int holder, int ability) => Server.DetachSubSkill(
        holder, Array.LastIndexOf(SlotsOf(holder), ability), _ => Attach(ability), onError: null);

    void Attach(int ability) => Server.AttachSubSkill(m_invId, m_slot, ability, _ => Finish(), onError: null);

    void Finish()
    {
        OnSubSkillChange?.Invoke();
        if (IsAlive) Close();
    }
}
