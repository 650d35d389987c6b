/*
 * Shows the logo of a rarity above its prizes, passing each prize to a CharaRateView through
 * cGachaRate.Fill.
 */
namespace kvo.client.gacha;

/// <summary>All prizes of one rarity with their chances.</summary>
public sealed class CharaRateViewList : Component
{
    [Template] ImageView m_icon = null!;
    [Template] CharaRateView m_origin = null!;
    [Template] SceneObject m_content = null!;
    /// <summary>
    /// Kept from one SetData to the next, so Fill is given the same list of views each time.
    /// </summary>
    readonly List<CharaRateView> m_views = [];

    public void SetData(Rarity rarity, GachaRateData.Prize[] prizes)
    {
        cImageUtl.LoadStockOfImageSprite(m_icon, rarity.GetLogoPath());
        cGachaRate.Fill(m_views, prizes, m_origin, m_content,
            static (view, prize) => view.SetData(prize.Icon, prize.Rate, prize.IsPickup));
    }
}
