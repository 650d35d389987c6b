namespace kvo.client.units;

/// <summary>
/// Everything about one unit, and the ways in which it can grow. Every screen that shows units leads here.
/// <para><c>.Entry.cs</c> opens the page, <c>.Growth.cs</c> holds what makes the unit stronger.</para>
/// </summary>
public sealed partial class HomeWindowPageUnitDetailRework : UnitPageBase
{
    const float VoiceFade = 0.2f;

    [Template] cUnitStatusDialog m_unitStatusDialog = null!;
    [Template] cUnitSkillDialog m_unitSkillDialog = null!;

    /// <summary>Shown when the unit can put on a piece of equipment or change its class.</summary>
    [Template] SceneObject EquipNum = null!;

    /// <summary>Shown when there are points left to awaken an ability.</summary>
    [Template] SceneObject AwakingNum = null!;
    [Template] Button m_equipButton = null!;
    [Template] Button m_levelUpButton = null!;
    [Template] Button m_SkinChange = null!;

    PlayerData m_basePlayerData = null!;

    /// <summary>The number of the player's unit that is shown.</summary>
    int m_invId;
    bool m_isShiftCharaId;
    cSoundPlayer? m_voicePlayer;

    /// <summary>Whether the unit is shown as on its card, without its costume.</summary>
    public bool IsOrigin { get; private set; }

    int FigureId => IsOrigin ? m_basePlayerData.OriginResourceId : m_basePlayerData.ResourceId;

    public override void RestrictionUnitCustomSetting(bool isPermit)
    {
        base.RestrictionUnitCustomSetting(isPermit);
        m_SkinChange.Object.IsActive = isPermit;
        m_unitSkillDialog.ShowSigns(isPermit);
    }

    public void PlayVoice(eVoiceType voiceType)
    {
        StopVoice();
        m_voicePlayer = SoundManager.Instance.PlayVoice(
            m_basePlayerData.ResourceId, (int)m_basePlayerData.IconDrawIllust, voiceType);
    }

    public override void Close()
    {
        StopVoice();
        base.Close();
    }

    protected override void ShowOther(int id)
    {
        StopVoice();
        m_invId = id;
        var unit = m_isShiftCharaId
            ? GameDataFactory.Instance.CreatePlayerData(id) : GameDataFactory.Instance.CreatePossUnitFromInvId(id);
        if (unit == null) return;

        SetPlayerData(unit);
        ShowFigure(FigureId, unit.PictureDrawIllust);
    }

    protected override void OnDisable() => StopVoice();

    void Init(cIconKeysDataUnit icon, Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction)
    {
        Setup(icon, getShiftFunction);
        m_unitSkillDialog.Setup(OnAttachAbility, OnExSkill);
        AddStartOpenFunction(() => ShowFigure(FigureId, m_basePlayerData.IconDrawIllust));
    }

    /// <summary>The only way to show a unit: another one, or the same one after it has grown.</summary>
    void SetPlayerData(PlayerData? unit)
    {
        if (unit == null) return;

        m_basePlayerData = unit;
        ShowPlace(unit.Attribute);
        m_unitSkillDialog.SetupSkill(unit);
        m_unitStatusDialog.Setup(unit);
        m_SkinChange.AllowUnless(Array.Exists(
            GameDataFactory.Instance.UnitSkinTable.table, costume => costume.unit_card_id == unit.Id)
            ? null : eMessage.SKIN_NONE);
        foreach (var button in (Button[])[m_levelUpButton, m_equipButton])
            button.AllowUnless(EventDataBase.Instance.IsEventGrowthTargetUnit(unit.Id)
                ? eMessage.UNIT_GROWS_WITH_EVENT : null);
        RefreshUpgradeWindow();
        ShowBadges();
    }

    /// <summary>Shows the same unit again after it has changed.</summary>
    void Reload() => RunningNumbers.Follow(m_unitStatusDialog,
        () => SetPlayerData(GameDataFactory.Instance.CreatePossUnitFromInvId(m_invId)));

    void ShowBadges()
    {
        AwakingNum.IsActive = m_basePlayerData.UseAwakingCost < m_basePlayerData.MaxAwakingCost;
        if (UserData.Instance.GetPossUnitFromInvId(IconData.Id) is not { } own) return;

        string[] wanted = m_basePlayerData.GetTargetEquipmentPatterns()?.pattern ?? [];
        EquipNum.IsActive = m_basePlayerData.CanClassChange() || wanted.Where((item, slot) =>
            !own.IsEquippedSlot(slot) && EquipmentManager.Instance.IsExistEquipment(item)).Any();
    }

    void StopVoice()
    {
        m_voicePlayer?.Stop(VoiceFade);
        m_voicePlayer = null;
    }
}
