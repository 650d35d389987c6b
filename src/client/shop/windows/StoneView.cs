/*
 * Reads the total, paid and free stone counts from the wallet when Setup runs, writes them to the
 * labels and picks a jar for each kind; later wallet changes show only after another Setup.
 */
namespace kvo.client.shop;

/// <summary>How many paid and free stones the player has.</summary>
public sealed class StoneView : Component
{
    [Template] TextLabel m_totalStone = null!;
    [Template] TextLabel m_paidStone = null!;
    [Template] TextLabel m_freeStone = null!;
    [Template] SceneObject m_paidJar = null!;
    [Template] SceneObject m_freeJar = null!;
    [Template] SceneObject m_emptyPaidJar = null!;
    [Template] SceneObject m_emptyFreeJar = null!;

    public void Setup()
    {
        Show(m_totalStone, cWalletManager.WalletName_Stone);
        m_paidJar.IsActive = Show(m_paidStone, cWalletManager.WalletName_StonePaid) > 0;
        m_freeJar.IsActive = Show(m_freeStone, cWalletManager.WalletName_StoneFree) > 0;
        // Exactly one jar of each pair is active: 0 paid stones show the empty one, 1 or more the
        // other.
        m_emptyPaidJar.IsActive = !m_paidJar.IsActive;
        m_emptyFreeJar.IsActive = !m_freeJar.IsActive;
    }

    static long Show(TextLabel label, string name)
    {
        long owned = cWalletManager.Instance.GetValue(cWalletManager.WalletCategory_Point, name);
        label.Text = ShopText.Commas(owned);
        return owned;
    }
}
