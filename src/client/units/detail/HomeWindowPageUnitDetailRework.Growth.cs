namespace kvo.client.units;

/// <summary>
/// The windows in which a unit grows, above its page. The open one changes with the unit when the player moves on to a
/// neighbour.
/// </summary>
public sealed partial class HomeWindowPageUnitDetailRework
{
    public void OnLevelUpButton() => ToggleUpgrade<cPopupUnitLevelUp>("UI/Unit/Unit_LevelUpPopup.prefab", popup =>
    {
        popup.UnitLevelUpCompleteEvent += SetPlayerData;
        popup.OnPlayVoiceUnitLevelUp += PlayVoice;
        popup.OnStartUnitLevelUp += StopVoice;
        popup.Setup(IconData.Id, m_basePlayerData, UpgradeOrder);
    });

    public void OnEquipButton() => OpenEquipDialog(0);

    public void OpenChangeSkin() => WindowPageManager.Instance.OpenDialog<WindowMenuDressUp>(
        "UI/Menu/Menu_DressUp.prefab", page => page.Setup(m_basePlayerData, ResetStanding), onlyOnce: true,
        order: UpgradeOrder);

    /// <summary>Opens one of these windows at once, for other screens that lead here.</summary>
    public void OpenStateWindow(UnitStateController.MainState mainState, int equipSlotId)
    {
        if (mainState == UnitStateController.MainState.Equipment) OpenEquipDialog(equipSlotId);
        else if (mainState == UnitStateController.MainState.Reinforce) OnLevelUpButton();
    }

    void OpenEquipDialog(int slot) => ToggleUpgrade<EquipDialog>("UI/Unit/Unit_Detail_Equip.prefab", dialog =>
    {
        dialog.CompleteEquipEvent += Reload;
        dialog.CompleteClassChangeEvent += Reload;
        dialog.OnStartClassChange += StopVoice;
        dialog.OnPlayVoiceClassChange += PlayVoice;
        dialog.Setup(IconData.Id, UpgradeOrder, slot);
    });

    void OnAttachAbility(int slot, cAttachAbilityData? ability)
    {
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
        dialog.OnChangeExSkill = index =>
            ServerAccessManager.Instance.EquipExSkill(IconData.Id, index, _ => Reload(), onError: null);
        dialog.OnPlayVoice = PlayVoice;
        dialog.Setup(IconData.Id, m_basePlayerData, UpgradeOrder);
    });

    /// <summary>Shows what the unit wears now, even before the server has answered.</summary>
    void ResetStanding()
    {
        if (GameDataFactory.Instance.CreatePossUnitFromInvId(m_invId) is not { } unit) return;

        int worn = UserData.Instance.GetSkin(unit.Id)?.CurrentSkinId ?? 0;
        unit.OverrideResourceId = GameDataFactory.Instance.UnitSkinTable.GetData(unit.Id, worn)?.resource_id ?? 0;
        SetPlayerData(unit);
        ShowFigure(unit.ResourceId, unit.PictureDrawIllust);
    }

    /// <summary>Units that grow with their festival need no other window.</summary>
    void RefreshUpgradeWindow()
    {
        bool growsByEvent = EventDataBase.Instance.IsEventGrowthTargetUnit(m_basePlayerData.Id);
        if (UpgradeWindow is cPopupUnitLevelUp levelUp)
        {
            if (growsByEvent) levelUp.Close();
            else levelUp.Setup(IconData.Id, m_basePlayerData, UpgradeOrder);
        }
        (UpgradeWindow as ExSkillDialog)?.Setup(IconData.Id, m_basePlayerData, UpgradeOrder);
        if (UpgradeWindow is AwakeAbilityDialog awakening) ShowAwakening(awakening);
        if (UpgradeWindow is EquipDialog equipment)
        {
            if (growsByEvent) equipment.Close();
            else equipment.Setup(IconData.Id, UpgradeOrder, selectEquipId: 0);
        }
    }
}
