namespace kvo.client.ui;

/// <summary>
/// The icon of a face with frame, class and attribute, to choose from. Its pictures are found by their resource id.
/// </summary>
public sealed class CharaFaceResourceIcon : cIcon
{
    SceneObject? m_selectedFrame;
    Action<string>? m_onSelect;

    public string IconTag { get; private set; } = "";

    /// <summary>Shows a face. Call it once for each icon.</summary>
    public void Setup(int resId, string rarity, int job, int attr, string tag, Action<string>? onSelect)
    {
        IconTag = tag;
        m_onSelect = onSelect;
        m_selectedFrame = Object.Find("SelectIconFrame");
        cImageUtl.LoadStockOfImageSprite(Object.Find<ImageView>("JobIcon"), $"Icon/Icon_Job/Icon_Job_{job}.png");
        cImageUtl.LoadStockOfImageSprite(Object.Find<ImageView>("Attribute"), $"Icon/Icon_Type/Icon_Type_{attr}.png");
        Setup(null, $"Character/ch_{resId}/icon_{resId}_0/icon_{resId}_0.png",
            $"Icon/Icon_Face/Icon_Face_Frame_{rarity}_Deck.png", null);
        Get<Button>()?.Click.Add(() => OnSelect(true));
    }

    public void SelectFrame(bool flag)
    {
        if (m_selectedFrame == null) return;

        m_selectedFrame.Place.LocalScale = Vector3.One;
        m_selectedFrame.IsActive = flag;
    }

    public void OnSelect(bool flag)
    {
        SelectFrame(flag);
        m_onSelect?.Invoke(IconTag);
    }
}
