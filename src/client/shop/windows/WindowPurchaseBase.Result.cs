/*
 * Runs the messages after a purchase as one coroutine, each step waiting for the one before.
 * ShowPurchaseResult first welcomes the rewards, then chooses the message for the kind of goods,
 * and ends with the rank. The awakening and costume steps wrap a popup in Wait.ForEnd and pass it
 * the callback that lets the sequence continue.
 */
using System.Collections;

namespace kvo.client.shop;

public sealed partial class WindowPurchaseBase
{
    const int CostumeQuestionOrder = CanvasOrder.Questions + CanvasOrder.WindowStep;

    /// <summary>Shows what was bought. Awakenings and costumes have their own messages.</summary>
    IEnumerator ShowPurchaseResult(cShopData item, int count)
    {
        (cIconKeysData? Icon, long Count)[] rewards =
        [
            .. item.shopItems.Rewards.Where(static reward => reward.Count > 0).Select(reward =>
                (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name), reward.Count * count)),
        ];
        // The counts already include the number bought: a reward of 5 bought 3 times appears as
        // 15. Goods for the present box skip this step.
        if (!item.present_box) yield return Celebration.Welcome(rewards);
        if (item.IsAwakePoint) yield return AnnounceAwakening();
        else if (item.IsUnitSkin) yield return OfferCostume(item.UnitSkinUnitCardId, item.UnitSkinSkinId);
        else
            yield return Celebration.ShowRewards(rewards, item.present_box
                ? eMessage.GET_REWARD_PRESENT_ITEM_TEXT : eMessage.GET_REWARD_ITEM_TEXT, m_parentType,
                Order + CanvasOrder.WindowStep);
        yield return Celebration.ShowRank(m_parentType, Order + CanvasOrder.WindowStep);
    }

    static IEnumerator AnnounceAwakening() => Wait.ForEnd(static end => WindowMessagePopupManager.BaseOkWindow(
        CostumeQuestionOrder, cMessageExpand.GetMessage(eMessage.GET_REWARD_AWAKE_POINT),
        cMessageExpand.GetText(eMessage.COMMON_BUTTON_OK), end));

    /// <summary>Offers to put on the costume at once, if the player has its unit.</summary>
    static IEnumerator OfferCostume(int unitId, int skinId) => Wait.ForEnd(end =>
    {
        // Each popup must receive end, for both answers of the question too, or the coroutine
        // would keep waiting and never reach the rank.
        if (UserData.Instance.GetPossUnitFromCardId(unitId) == null)
            WindowMessagePopupManager.OpenSkinMessagePopup(CostumeQuestionOrder, unitId, skinId, end);
        else
            WindowMessagePopupManager.OpenSkinChangeCheckPopup(CostumeQuestionOrder, unitId, skinId, () =>
            {
                // The costume is put on before end, so the next step starts with it equipped.
                UserData.Instance.UpdateEquipSkin(unitId, skinId);
                end();
            }, end);
    });
}
