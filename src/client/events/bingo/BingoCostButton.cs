namespace kvo.client.events;

/// <summary>
/// A button with a price, and how much of the currency the player has. If that isn't enough, the button is grey but
/// can still be pressed.
/// </summary>
public sealed class BingoCostButton : Component
{
    [Template] ExpandButton m_button = null!;
    [Template] TextLabel m_possessionCostText = null!;
    [Template] TextLabel m_costText = null!;
    BingoWalletData m_cost = null!;

    public bool CanPay => Owned >= m_cost.Count;

    long Owned => cWalletManager.Instance.GetPossessCount(m_cost.WalletCategory, m_cost.WalletName);

    public void Setup(BingoWalletData cost)
    {
        m_cost = cost;
        cTextUtl.SetText(m_costText, cost.Count);
        Refresh();
    }

    public void Refresh()
    {
        cTextUtl.SetText(m_possessionCostText, Owned);
        m_button.SetGrayout(!CanPay);
    }

    /// <param name="reason">Why the button can't be pressed; null if it can.</param>
    public void AllowUnless(eMessage? reason) => m_button.AllowUnless(reason);
}
