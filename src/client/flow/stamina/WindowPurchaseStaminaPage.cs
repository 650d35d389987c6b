/*
 * Lists a row for stones and one for each matching potion held, all copied from a hidden template
 * row. A press on a row comes back to OnUseButton, which either reports missing stones or opens
 * the charge page. If a callback was given, GoOn is passed along and closes this page after the
 * purchase; without one the page stays open.
 */
namespace kvo.client.flow;

/// <summary>Everything that restores stamina: stones, and the potions that the player has.</summary>
public sealed class WindowPurchaseStaminaPage : WindowCreatePage
{
    /// <summary>Copied for each choice.</summary>
    [Template] cShopListItemStamina m_staminaContentOrigin = null!;
    [Template] SceneObject m_contents = null!;
    Action? m_restored;

    /// <param name="restored">Called after the first purchase, which also closes the page. For players who need
    /// stamina for something else.</param>
    public static void Open(int orderInLayer, Action? restored) =>
        WindowPageManager.Instance.OpenDialog<WindowPurchaseStaminaPage>("UI/Stamina/StaminaRecoveryItemList.prefab",
            page => page.Setup(orderInLayer, restored), onlyOnce: true);

    public void Setup(int orderInLayer, Action? restored)
    {
        SetCanvasOrder(orderInLayer);
        m_restored = restored;
        m_staminaContentOrigin.Object.IsActive = false;
        AddChoice(cWalletManager.WalletCategory_Point, cWalletManager.WalletName_Stone, orderInLayer);
        foreach (string potion in cWalletManager.Instance.GetPossessKeys(cWalletManager.StaminaPotion))
            if (cWalletManager.Instance.GetWalletTemplate(cWalletManager.StaminaPotion,
                potion)?.potion_type == cWalletManager.PositonType)
                AddChoice(cWalletManager.StaminaPotion, potion, orderInLayer);
    }

    void AddChoice(string category, string name, int orderInLayer)
    {
        // A wallet for which no cIconKeysDataWallet can be made gets no row.
        if (cWalletManager.Instance.CreateIconData(category, name) is not cIconKeysDataWallet wallet) return;

        var choice = m_staminaContentOrigin.Object.Copy(m_contents).Get<cShopListItemStamina>()!;
        choice.Setup(wallet, OnUseButton, orderInLayer);
        // The copy is hidden like its template, so it is switched on once it is filled.
        choice.Object.IsActive = true;
    }

    void OnUseButton(cIconKeysDataWallet wallet, int price)
    {
        // Only stones are checked here: the row's button already blocks potions that are too few,
        // but lets stones through.
        if (wallet.WalletData.IsStone && wallet.GetPossNum() < price)
            WindowMessagePopupManager.OpenNotEnoughWallet(CanvasOrder.Questions, wallet.IconName, null);
        else WindowPurchaseStaminaChargePage.Open(wallet, m_restored == null ? null : GoOn);
    }

    void GoOn()
    {
        // Added before Close, so that the callback runs when this page has finished closing.
        AddFinishCloseFunction(m_restored);
        Close();
    }
}
