namespace kvo.client.player;

/// <summary>
/// A place for one unit, such as one that is lent. It shows the unit with its awakenings, or an empty picture.
/// </summary>
public sealed class UnitSlotIcon : Component
{
    [Template] UnitIcon m_icon = null!;
    [Template] TextLabel m_awakeningNum = null!;
    [Template] SceneObject m_empty = null!;
    cIconKeysDataUnit? m_unitKeyData;

    /// <summary>Opens the page of a unit.</summary>
    public Action<cIconKeysDataUnit>? OnDetail { get; set; }

    public void Setup(cIconKeysDataUnit? unitIconKeyData)
    {
        m_empty.IsActive = unitIconKeyData == null;
        m_icon.Object.IsActive = unitIconKeyData != null;
        m_awakeningNum.Object.IsActive = false;
        if (unitIconKeyData == null) return;

        m_unitKeyData = unitIconKeyData;
        m_icon.Setup(unitIconKeyData);
        m_icon.ShowFooterStatus(eUnitIconFaceType.Level);
        int awake = (unitIconKeyData.UnitData as PlayerData)?.GetAwakeAbility().Length ?? 0;
        m_awakeningNum.Object.IsActive = awake > 0;
        cTextUtl.SetText(m_awakeningNum, awake);
    }

    /// <summary>Opens the page of the unit in this place.</summary>
    public void OpenDetail()
    {
        if (m_unitKeyData != null) OnDetail?.Invoke(m_unitKeyData);
    }
}
