namespace kvo.client.friends;

/// <summary>A unit that a player lends, with the skill that it uses then, or an empty place.</summary>
public sealed class UnitProfileStatus : Component
{
    [Template] cIconBase m_iconBase = null!;
    [Template] cUnitParamsView m_unitParamView = null!;
    [Template] cUnitSkillView m_unitSkillView = null!;

    /// <summary>Changes the skill that the unit uses for other players.</summary>
    [Template] Button m_skillButton = null!;
    [Template] Button m_emptyButton = null!;

    /// <summary>Shown when the place is empty. On the own card it is a button to choose a unit.</summary>
    [Template] SceneObject m_choice = null!;
    [Template] SceneObject m_nobody = null!;

    /// <summary>Holds everything about the unit.</summary>
    [Template] SceneObject m_filled = null!;

    Action m_onTouch = static () => { };
    PlayerData? m_unit;
    int m_invId;

    public void Setup(UnitBasisData? lent, int slot, bool isOwn, Action<int> onTouch)
    {
        m_onTouch = () => onTouch(slot);
        var unit = m_unit = GameDataFactory.Instance.CreatePlayerData(lent, isRental: true);
        m_invId = lent?.InvId ?? 0;
        m_filled.IsActive = unit != null;
        m_emptyButton.Object.IsActive = unit == null;
        m_emptyButton.Interactable = m_choice.IsActive = isOwn;
        m_nobody.IsActive = !isOwn;
        m_unitParamView.Setup(unit);
        if (unit == null) return;

        m_iconBase.Setup(new cIconKeysDataUnit(eIconType.DeckUnit, unit, unit.Id));
        (m_iconBase.GetIcon() as UnitIcon)?.ShowFooterStatus(eUnitIconFaceType.Level);
        m_iconBase.OnIconSelectAction = m_iconBase.OnIconLongSelectAction = _ => m_onTouch();
        m_unitSkillView.Setup(unit);
        m_skillButton.Object.IsActive = isOwn && GameDataFactory.Instance
            .GetUnitCard(unit.Id, eBattleObjectType.Player)?.SkillIds.Count(static id => id > 0) > 1;
    }

    public void OnEmptyButton() => m_onTouch();

    public void OnExSkillButton()
    {
        if (m_unit != null) ExSkillChangeDialog.Open(m_invId, m_unit, ChangeSkill);
    }

    void ChangeSkill(int index) => ServerAccessManager.Instance.EquipRentalUnitExSkill(m_invId, index, _ =>
    {
        var changed = UserData.Instance.GetPossUnitFromInvId(m_invId);
        m_unit = GameDataFactory.Instance.CreatePlayerData(changed, isRental: true);
        if (IsAlive && m_unit != null) m_unitSkillView.Setup(m_unit);
    }, onError: null);
}
