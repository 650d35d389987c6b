namespace kvo.client.ui;

/// <summary>
/// A cell that shows icons of all kinds, as a long list scrolls. It creates one body for each kind when that is first
/// needed, and shows the one that fits the present record.
/// </summary>
public class cIconBase : ScrollContentBase<cIconKeysData>
{
    [Template] SceneObject m_baseObject = null!;
    [Template] SceneObject? m_selectedFrame = null;
    readonly Dictionary<eIconType, SummonIcon> m_iconObject = [];
    readonly GraphicColors m_graphicList = new();
    cIconKeysData? m_data;
    bool m_isGrayout;

    public cIconKeysData? Data => m_data;

    /// <summary>Called after a tap and after a long press, but not for records that can't be selected.</summary>
    public Action<cIconKeysData>? OnIconSelectAction { get; set; }
    public Action<cIconKeysData>? OnIconLongSelectAction { get; set; }

    /// <summary>Shows a record. True when a new body was created for it.</summary>
    /// <param name="onSetup">Called with the body before it shows the record.</param>
    public bool Setup(cIconKeysData data, cTimelineIconPartsFadeController? partsFadeController = null,
        Action<SummonIcon>? onSetup = null)
    {
        m_data = data;
        ViewChangeSelectedFrame();
        bool isNew = !m_iconObject.TryGetValue(data.IconType, out var icon);
        if (icon == null) AddBody(data, partsFadeController, onSetup);
        else
        {
            onSetup?.Invoke(icon);
            icon.Setup(data);
        }
        foreach (var (type, body) in m_iconObject) body.Object.IsActive = type == data.IconType;
        SetEffectiveness(data.Selectable);
        DoSetup();
        return isNew;
    }

    /// <summary>The body of the present record.</summary>
    public SummonIcon? GetIcon() => m_data == null ? null : m_iconObject.GetValueOrDefault(m_data.IconType);

    public void ViewChangeSelectedFrame()
    {
        if (m_selectedFrame == null || m_data == null) return;

        m_selectedFrame.IsActive = m_data.Selected;
        m_selectedFrame.Place.LocalScale = Vector3.One;
        m_selectedFrame.Place.Size = m_data.IconSize;
        m_selectedFrame.SiblingIndex = int.MaxValue;
    }

    public void OnIconClick()
    {
        if (m_data is { Selectable: true }) OnIconSelectAction?.Invoke(m_data);
    }

    public void OnLongIconClick()
    {
        if (m_data is { Selectable: true }) OnIconLongSelectAction?.Invoke(m_data);
    }

    public void SetEffectiveness(bool set)
    {
        SetColorEffectiveness(set);
        m_data?.Selectable = set;
    }

    /// <summary>Shows the icon in grey or in colour. Taps still work.</summary>
    public void SetColorEffectiveness(bool set)
    {
        if (set != m_isGrayout) return;

        m_isGrayout = !set;
        m_graphicList.SetEffective(set);
    }

    /// <summary>Called after each change of the record, for derived classes.</summary>
    protected virtual void DoSetup() { }

    void AddBody(cIconKeysData data, cTimelineIconPartsFadeController? partsFadeController, Action<SummonIcon>? onSetup)
    {
        var icon = data.IconType.CreateIconFromCache(data, onSetup);
        var holder = new SceneObject(data.IconType.ToString(), m_baseObject);
        holder.Place.HasRect = true;
        icon.Object.SetParent(holder);
        if (partsFadeController != null) icon.RegistFadeObject(partsFadeController);
        m_iconObject[data.IconType] = icon;
        m_graphicList.Add(icon.Object);
        // When a new body is added to a grey cell, it has to be made grey as well.
        if (m_isGrayout) m_graphicList.SetEffective(false);
    }
}
