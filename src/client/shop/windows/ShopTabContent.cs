/*
 * Shows a shop tab and fits its width to the caption. Setup has to run before ShopTab is read.
 */
namespace kvo.client.shop;

/// <summary>A tab of a shop window. Its width depends on its name.</summary>
public sealed class ShopTabContent : Component
{
    const float Sides = 44f;

    [Template] cToggleButton m_tabToggleButton = null!;
    [Template] TextLabel m_caption = null!;
    [Template] SceneObject? m_attention = null;
    cShopTab m_shopTab = null!;

    public cToggleButton TabToggleButton => m_tabToggleButton;
    public cShopTab ShopTab => m_shopTab;

    public void Setup(cShopTab tabData)
    {
        m_shopTab = tabData;
        m_tabToggleButton.SetText(tabData.tab_name);
        // Measured after SetText, so that the new name counts. A caption 100.2 wide gives 101 + 44
        // = 145, and the height stays.
        Place.Size = Place.Size with { X = MathF.Ceiling(m_caption.TextSize.X) + Sides };
    }

    public void ActiveAttention(bool isActive) => m_attention?.IsActive = isActive;
}
