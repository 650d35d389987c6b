/*
 * Opens the windows for levels, equipment, skills and costumes, and connects their events to the
 * page. Most go through ToggleUpgrade, with one function that attaches the handlers and one that
 * hands over the unit. Completed changes come back through Reload or SetPlayerData, which bring
 * the page up to date. ShowWaysToGrow runs whenever the page shows its values and locks what the
 * present unit may not use.
 */
namespace kvo.client.units;

/// <summary>
/// The windows in which a unit grows, above its page. The open one changes with the unit when the player moves on to a
/// neighbour.
/// </summary>
public sealed partial class HomeWindowPageUnitDetailRework
{
    /// <summary>
    /// The second function reads IconData and Unit when it runs, not when the button is pressed, so
    /// a later run hands over the unit shown by then.
    /// </summary>
    public void OnLevelUpButton() => ToggleUpgrade<cPopupUnitLevelUp>("UI/Unit/Unit_LevelUpPopup.prefab", popup =>
    {
        popup.UnitLevelUpCompleteEvent += SetPlayerData;
        popup.OnPlayVoiceUnitLevelUp += PlayVoice;
        popup.OnStartUnitLevelUp += StopVoice;
    }, popup => popup.Setup(IconData.Id, Unit, UpgradeOrder));

    public void OnEquipButton() => OpenEquipDialog(0);

    public void OpenChangeSkin() => WindowPageManager.Instance.OpenDialog<WindowMenuDressUp>(
        "UI/Menu/Menu_DressUp.prefab", page => page.Setup(Unit, ResetStanding), onlyOnce: true,
        order: UpgradeOrder);

    /// <summary>Opens one of these windows at once, for other screens that lead here.</summary>
    public void OpenStateWindow(UnitStateController.MainState mainState, int equipSlotId)
    {
        // Other states open nothing, and the slot matters only for equipment.
        if (mainState == UnitStateController.MainState.Equipment) OpenEquipDialog(equipSlotId);
        else if (mainState == UnitStateController.MainState.Reinforce) OnLevelUpButton();
    }

    void OpenEquipDialog(int slot) => ToggleUpgrade<EquipDialog>("UI/Unit/Unit_Detail_Equip.prefab", dialog =>
    {
        dialog.CompleteEquipEvent += Reload;
        dialog.CompleteClassChangeEvent += Reload;
        dialog.OnStartClassChange += StopVoice;
        dialog.OnPlayVoiceClassChange += PlayVoice;
    }, dialog => dialog.Setup(IconData.Id, UpgradeOrder, slot));

    void OnAttachAbility(int slot, cAttachAbilityData? ability)
    {
        // A tap on an ability is ignored while an upgrade window is open. A player who owns no
        // ability to attach gets a message instead of an empty dialog.
        if (UpgradeWindow != null) return;
        if (AbilityDataBase.Instance.GetPossessAttachAbilityIds().Length == 0)
        {
            PlayToast(cMessageExpand.GetText(eMessage.COMMON_NOT_POSS_SUB_SKILL));
            return;
        }
        WindowPageManager.Instance.OpenDialog<AttachAbilityDialog>("UI/Unit/Unit_Detail_AttachAbility.prefab", dialog =>
        {
            dialog.OnSubSkillChange = Reload;
            dialog.Setup(IconData.Id, slot, ability);
        }, onlyOnce: true, WindowPageController.ParentType.UnitDetail, UpgradeOrder);
    }

    void OnExSkill() => ToggleUpgrade<ExSkillDialog>("UI/Unit/Unit_Detail_ExSkill.prefab", dialog =>
    {
        dialog.OnReinExskill = Reload;
        // The dialog only reports the chosen index. The request is sent from here, and the page
        // shows the new skill once the server has accepted it.
        dialog.OnChangeExSkill = index =>
            ServerAccessManager.Instance.EquipExSkill(IconData.Id, index, _ => Reload(), onError: null);
        dialog.OnPlayVoice = PlayVoice;
    }, dialog => dialog.Setup(IconData.Id, Unit, UpgradeOrder));

    /// <summary>Shows what the unit wears now, even before the server has answered.</summary>
    void ResetStanding()
    {
        if (GameDataFactory.Instance.CreatePossUnitFromInvId(IconData.Id) is not { } unit) return;

        // The costume is read from the local user data, which is why no reply is needed. Without a
        // skin entry the number is 0, and without a matching row the override is 0 too.
        int worn = UserData.Instance.GetSkin(unit.Id)?.CurrentSkinId ?? 0;
        unit.OverrideResourceId = GameDataFactory.Instance.UnitSkinTable.GetData(unit.Id, worn)?.resource_id ?? 0;
        SetPlayerData(unit);
        ShowFigure(unit.PictureDrawIllust);
    }

    /// <summary>Units that grow with their festival can't be raised in other ways.</summary>
    void ShowWaysToGrow()
    {
        bool growsByEvent = EventDataBase.Instance.IsEventGrowthTargetUnit(Unit.Id);
        foreach (var button in (Button[])[m_levelUpButton, m_equipButton])
            button.AllowUnless(growsByEvent ? eMessage.UNIT_GROWS_WITH_EVENT : null);
        // The player may have moved on from a neighbour with one of these windows open, so locking
        // the buttons is not enough. Windows for awakening and skills stay open, because only
        // levels and equipment are barred.
        if (growsByEvent && UpgradeWindow is cPopupUnitLevelUp or EquipDialog) UpgradeWindow.Close();
    }
}
