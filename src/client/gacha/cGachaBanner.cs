namespace kvo.client.gacha;

/// <summary>One of the banners beside the page, with the date of its end.</summary>
public sealed class cGachaBanner : Component
{
    [Template] cToggleButtonBase m_button = null!;
    [Template] SceneObject m_expire = null!;
    [Template] TextLabel? m_expireText = null;

    public cToggleButtonBase Button => m_button;

    /// <summary>Its position among the banners, which may load in any order.</summary>
    public int SiblingIndex { get; set; }

    public void Setup(cGachaEnclosureDataGroup group)
    {
        var end = group.Enclosure.Max(static enclosure =>
            ClientTime.TermOf(enclosure.start_at, enclosure.end_at).End ?? DateTime.MinValue);
        m_expire.IsActive = !cDataUtl.IsExpireDate(end);
        m_expireText?.Text = end.ToString(D.DATE_FORMAT_YMD);
    }
}
