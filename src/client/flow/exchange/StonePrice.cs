namespace kvo.client.flow;

/// <summary>Prices in stones. Free stones are spent first, and paid ones only for the rest.</summary>
static class StonePrice
{
    /// <summary>
    /// Shows both kinds of stones before and after the purchase. For other currencies nothing changes.
    /// </summary>
    public static void Show(string priceName, long cost, CostViewDiv free, CostViewDiv paid)
    {
        long given = Owned(cWalletManager.WalletName_StoneFree), bought = Owned(cWalletManager.WalletName_StonePaid);
        if (priceName == cWalletManager.WalletName_StonePaid) paid.SetCost(bought, Math.Max(bought - cost, 0));
        else if (cWalletManager.IsStone(priceName))
        {
            free.SetCost(given, Math.Max(given - cost, 0));
            bool takesBoth = priceName == cWalletManager.WalletName_Stone;
            paid.SetCost(bought, takesBoth ? bought + Math.Min(given - cost, 0) : bought);
        }
    }

    static long Owned(string name) => cWalletManager.Instance.GetValue(cWalletManager.WalletCategory_Point, name);
}
