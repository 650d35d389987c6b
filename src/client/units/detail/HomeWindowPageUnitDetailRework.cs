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

    cSoundPlayer? m_voicePlayer;

    /// <summary>Whether the unit is shown as on its card, without its costume.</summary>
    public bool IsOrigin { get; private set; }

    protected override int FigureId => IsOrigin ? Unit.OriginResourceId : base.FigureId;

    public override void OnShiftButton(int shift)
    {
        StopVoice();
        base.OnShiftButton(shift);
    }

    public override void RestrictionUnitCustomSetting(bool isPermit)
    {
        base.RestrictionUnitCustomSetting(isPermit);
        m_SkinChange.Object.IsActive = isPermit;
        m_unitSkillDialog.ShowSigns(isPermit);
    }

    public void PlayVoice(eVoiceType voiceType)
    {
        StopVoice();
        m_voicePlayer = SoundManager.Instance.PlayVoice(Unit.ResourceId, (int)Unit.IconDrawIllust, voiceType);
    }

    public override void Close()
    {
        StopVoice();
        base.Close();
    }

    protected override void OnDisable() => StopVoice();

    protected override void ShowValues()
    {
        m_unitSkillDialog.SetupSkill(Unit);
        m_unitStatusDialog.Setup(Unit);
        m_SkinChange.AllowUnless(Array.Exists(
            GameDataFactory.Instance.UnitSkinTable.table, costume => costume.unit_card_id == Unit.Id)
            ? null : eMessage.SKIN_NONE);
        ShowWaysToGrow();
        ShowBadges();
    }

    void Init(cIconKeysDataUnit icon, Func<int, PlayerData?> find,
        Func<cIconKeysDataUnit, int, cIconKeysData?>? getShiftFunction)
    {
        m_unitSkillDialog.Setup(OnAttachAbility, OnExSkill);
        Setup(icon, find, getShiftFunction);
        AddStartOpenFunction(() => ShowFigure(Unit.IconDrawIllust));
    }

    /// <summary>Shows the same unit again after it has changed.</summary>
    void Reload() => ShowAgain(m_unitStatusDialog);

    void ShowBadges()
    {
        AwakingNum.IsActive = Unit.UseAwakingCost < Unit.MaxAwakingCost;
        if (UserData.Instance.GetPossUnitFromInvId(IconData.Id) is not { } own) return;

        string[] wanted = Unit.GetTargetEquipmentPatterns()?.pattern ?? [];
        EquipNum.IsActive = Unit.CanClassChange() || wanted.Where((item, slot) =>
            !own.IsEquippedSlot(slot) && EquipmentManager.Instance.IsExistEquipment(item)).Any();
    }

    void StopVoice()
    {
        m_voicePlayer?.Stop(VoiceFade);
        m_voicePlayer = null;
    }
}
