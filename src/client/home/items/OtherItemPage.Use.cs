/*
 * Lets the player use loot boxes, gacha tickets and unit select tickets from the shelf.
 * OnIconSelect asks CanBeUsed and calls OfferUse, whose button picks the path by the kind of
 * resource id. A box and an exchanged ticket both end in ShowPrizes, while a gacha ticket has its
 * own play. ShowPrizes and PlayGacha then rebuild the Item tab, so that the used things disappear
 * from it.
 */
using System.Collections;
using kvo.api;
using ServerData;
using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.home;

public sealed partial class OtherItemPage
{
    const int ChoiceOrder = CanvasOrder.HomePages + 100;

    /// <summary>Keeps the shelf as it is, because the player shall see the box open before its content.</summary>
    bool m_isOpeningBox;

    /// <summary>
    /// OfferUse treats everything that is neither a box nor a gacha ticket as a unit select ticket,
    /// so a new kind here needs its own branch there.
    /// </summary>
    static bool CanBeUsed(string rid) =>
        cWalletManager.IsLootBox(rid) || cWalletManager.IsGachaTicket(rid) || cWalletManager.IsUnitSelectTicket(rid);

    void OfferUse(cIconKeysDataWallet wallet) => wallet.OpenSimpleDetailPage(onSetup: (_, popup) =>
        popup.SetupButton(WindowSimpleDetailPage.ButtonType.CLOSE_CENTER, () =>
        {
            popup.Close();
            if (cWalletManager.IsLootBox(wallet.WalletData.Rid))
                SceneChanger.Instance.StartInScene(PlayLootBoxGacha(wallet.WalletData.Rid));
            else if (cWalletManager.IsGachaTicket(wallet.WalletData.Rid))
                SceneChanger.Instance.StartInScene(PlayGacha(wallet.WalletData.Name));
            else WindowPageUnitSelectTicket.Open(wallet.WalletData.Rid, ChoiceOrder, page =>
                page.OnDecisionAction = ExchangeTicket);
        }, cMessageExpand.GetText(eMessage.ITEM_USE)));

    void ExchangeTicket(cShopData goods) => ServerAccessManager.Instance.ExchangeShopItem(goods.id, 1, _ =>
        SceneChanger.Instance.StartInScene(ShowPrizes(goods.Prizes, goods.present_box)), onError: null);

    IEnumerator PlayGacha(string ticket)
    {
        yield return SimpleGachaPlay.PlayTicket(ticket);
        // The player may have left the page during the play, and a closed page has no shelf to
        // rebuild.
        if (IsAlive) ChangeMainState(MainState.Item);
    }

    IEnumerator PlayLootBoxGacha(string rid)
    {
        ItemData[]? prizes = null;
        // Set before the request, because the wallet subscription in DoSetup would otherwise
        // refresh the shelf as soon as the reply changes the wallet.
        m_isOpeningBox = true;
        yield return ServerAccessManager.Instance.OpenLootBox(OpenLootBoxRequest.EnumSource.direct, rid, messageNo: 0,
            reply => prizes = [.. reply.AllPrizes], onError: null);
        // Cleared before the check for a missing reply, so that a failed request doesn't keep the
        // shelf from refreshing later.
        m_isOpeningBox = false;
        if (prizes == null) yield break;

        // The prizes wait until the box page has finished closing, and only ShowPrizes brings the
        // shelf up to date.
        yield return GachaLootBoxBase.Open(CanvasOrder.Stage, popup =>
            popup.AddFinishCloseFunction(
                () => SceneChanger.Instance.StartInScene(ShowPrizes(prizes))));
    }

    /// <summary>
    /// Units that were sent to the present box haven't joined the player yet, so they don't introduce themselves.
    /// </summary>
    IEnumerator ShowPrizes(ItemData[] prizes, bool isInPresents = false)
    {
        var rewards = Array.ConvertAll(prizes, static prize =>
            (cWalletManager.Instance.CreateIconData(prize), (long)prize.count));
        yield return isInPresents
            ? Celebration.ShowRewards(rewards, eMessage.GET_REWARD_PRESENT_ITEM_TEXT, ParentType.TopPopup,
                CanvasOrder.HomeRewards)
            : Celebration.Show(rewards, eMessage.GET_REWARD_ITEM_TEXT, ParentType.TopPopup, CanvasOrder.HomeRewards);
        if (IsAlive) ChangeMainState(MainState.Item);
    }
}
