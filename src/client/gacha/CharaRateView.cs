/*
 * Shows one prize as its name, a chance that arrives as finished text, and a mark that is visible
 * only for pickup prizes.
 */
namespace kvo.client.gacha;

/// <summary>The chance of one prize.</summary>
public sealed class CharaRateView : Component
{
    [Template] TextLabel m_name = null!;
    [Template] TextLabel m_rate = null!;
    [Template] SceneObject m_pickup = null!;

    public void SetData(cIconKeysData icon, string rate, bool isPickup)
    {
        m_name.Text = icon.GetIconName();
        m_rate.Text = rate;
        m_pickup.IsActive = isPickup;
    }
}
