/*
 * Shows the logo of a rarity beside its chance; cGachaRate fills and reuses these views.
 */
namespace kvo.client.gacha;

/// <summary>The chance of one rarity.</summary>
public sealed class RareRateView : Component
{
    [Template] ImageView m_icon = null!;
    [Template] TextLabel m_text = null!;

    public void SetData(string iconPath, string rate)
    {
        cImageUtl.LoadStockOfImageSprite(m_icon, iconPath);
        m_text.Text = rate;
    }
}
