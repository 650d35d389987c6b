using System.Collections;

namespace kvo.client.shop;

public sealed partial class WindowPurchaseBase
{
    bool IsExchangeWindowType =>
        m_shopType is eShopWindowType.ExchangePage or eShopWindowType.GachaPointPage;

    /// <summary>Each kind of goods has a window of its own, on which the player decides.</summary>
    void Purchase(cShopData item)
    {
        if (item.IsUnitSkin || item.IsAwakePoint) cToastTypeExpand.SayNotReady();
        else OpenPurchaseDetailWindow(item, count => AfterExchange(item, count));
    }

    void OpenPurchaseDetailWindow(cShopData item, Action<int> onComplete) =>
        WindowExchangeDetail.Open(m_parentType, Order, item.id, detail =>
        {
            detail.OnCompleteExchangeEvent = onComplete;
            if (NeedsExSkillKeyUnitCheck(item))
                detail.ConfirmExchange = exchange =>
                {
                    detail.Close();
                    WindowMessagePopupManager.OpenExSkillKeyUnitCheckPopup(QuestionOrder, exchange);
                };
        });

    /// <summary>What was sold out stays where it is until the tab is chosen again.</summary>
    void AfterExchange(cShopData item, int count)
    {
        if (!IsAlive) return;

        if (CurrentTab is { } tab) SetupCostItemCount(tab);
        SetupShopItemListContent();
        StartRoutine(ShowPurchaseResult(item, count));
    }

    /// <summary>The key of a skill is of no use before its unit has come.</summary>
    static bool NeedsExSkillKeyUnitCheck(cShopData item) => item.shopItems.Rewards.Any(
        static reward => cWalletManager.IsExSkillKeyItem(reward.Category, reward.Name)
            && !UserData.Instance.ExSkill.HasUnitOfExSkillKeyItem(reward.Name));

    /// <summary>Who came, what came, and whether the player has risen.</summary>
    IEnumerator ShowPurchaseResult(cShopData item, int count)
    {
        (cIconKeysData? Icon, long Count)[] rewards =
        [
            .. item.shopItems.Rewards.Where(static reward => reward.Count > 0).Select(reward =>
                (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name), reward.Count * count)),
        ];
        yield return ShowReceived(item, rewards);
        bool isRankShown = false;
        WindowPlayerRankupPage.UpdateRank(() => isRankShown = true, m_parentType, Order + OrderStep);
        while (!isRankShown) yield return null;
    }

    IEnumerator ShowReceived(cShopData item, IEnumerable<(cIconKeysData? Icon, long Count)> rewards)
    {
        WindowPageRewardItemViewBase? popup = null;
        yield return WindowPageRewardItemViewBase.Open(rewards, cMessageExpand.GetMessage(item.present_box
            ? eMessage.GET_REWARD_PRESENT_ITEM_TEXT : eMessage.GET_REWARD_ITEM_TEXT), m_parentType, Order + OrderStep,
            opened => popup = opened);
        while (Life.IsAlive(popup)) yield return null;
    }
}
