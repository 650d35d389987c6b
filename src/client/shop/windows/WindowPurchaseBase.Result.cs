using System.Collections;

namespace kvo.client.shop;

public sealed partial class WindowPurchaseBase
{
    const int StageOrder = 500;
    const int CostumeQuestionOrder = 1450;

    /// <summary>Who came, what came, and whether the player has risen.</summary>
    IEnumerator ShowPurchaseResult(cShopData item, int count, HashSet<int> known)
    {
        (cIconKeysData? Icon, long Count)[] rewards =
        [
            .. item.shopItems.Rewards.Where(static reward => reward.Count > 0).Select(reward =>
                (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name), reward.Count * count)),
        ];
        if (!item.present_box) yield return Welcome(rewards, known);
        if (item.IsAwakePoint) yield return TellOfAwakening();
        else if (item.IsUnitSkin) yield return OfferCostume(item.UnitSkinUnitCardId, item.UnitSkinSkinId);
        else yield return ShowReceived(item, rewards);

        bool isRankShown = false;
        WindowPlayerRankupPage.UpdateRank(() => isRankShown = true, m_parentType, Order + OrderStep);
        while (!isRankShown) yield return null;
    }

    static IEnumerator Welcome(IEnumerable<(cIconKeysData? Icon, long Count)> rewards, HashSet<int> known)
    {
        (cIconKeysData, bool)[] units =
        [
            .. rewards.Select(static reward => reward.Icon).OfType<cIconKeysDataUnit>()
                .Where(static unit => !unit.IsBomUnitIcon)
                .Select(unit => ((cIconKeysData)unit, !known.Contains(unit.UnitData.Id))),
        ];
        if (units.Length == 0) yield break;

        bool isOver = false;
        WindowPageUnitAcquisition.Open(units, skipAcquired: false, StageOrder, () => isOver = true);
        while (!isOver) yield return null;
    }

    IEnumerator ShowReceived(cShopData item, IEnumerable<(cIconKeysData? Icon, long Count)> rewards)
    {
        WindowPageRewardItemViewBase? popup = null;
        yield return WindowPageRewardItemViewBase.Open(rewards, cMessageExpand.GetMessage(item.present_box
            ? eMessage.GET_REWARD_PRESENT_ITEM_TEXT : eMessage.GET_REWARD_ITEM_TEXT), m_parentType, Order + OrderStep,
            opened => popup = opened);
        while (Life.IsAlive(popup)) yield return null;
    }

    static IEnumerator TellOfAwakening()
    {
        bool isOver = false;
        WindowMessagePopupManager.BaseOkWindow(CostumeQuestionOrder,
            cMessageExpand.GetMessage(eMessage.GET_REWARD_AWAKE_POINT),
            cMessageExpand.GetMessage(eMessage.COMMON_BUTTON_OK).message, () => isOver = true);
        while (!isOver) yield return null;
    }

    /// <summary>The unit may put it on at once, if it is there.</summary>
    static IEnumerator OfferCostume(int unitId, int skinId)
    {
        bool isOver = false;
        UserData.Instance.AddSkin(unitId, skinId);
        if (UserData.Instance.GetPossUnitFromCardId(unitId) == null)
            WindowMessagePopupManager.OpenSkinMessagePopup(CostumeQuestionOrder, unitId, skinId, () => isOver = true);
        else
            WindowMessagePopupManager.OpenSkinChangeCheckPopup(CostumeQuestionOrder, unitId, skinId, () =>
            {
                UserData.Instance.UpdateEquipSkin(unitId, skinId);
                isOver = true;
            }, () => isOver = true);
        while (!isOver) yield return null;
    }
}
