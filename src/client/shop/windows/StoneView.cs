namespace kvo.client.shop;

/// <summary>How many paid and free stones the player has.</summary>
public sealed class StoneView : Component
{
    [Template] TextLabel m_totalStone = null!;
    [Template] TextLabel m_paidStone = null!;
    [Template] TextLabel m_freeStone = null!;

    public void Setup()
    {
        Show(m_totalStone, cWalletManager.WalletName_Stone);
        Show(m_paidStone, cWalletManager.WalletName_StonePaid);
        Show(m_freeStone, cWalletManager.WalletName_StoneFree);
    }

    static void Show(TextLabel label, string name) =>
        label.Text = ShopText.Commas(cWalletManager.Instance.GetValue(cWalletManager.WalletCategory_Point, name));
}
