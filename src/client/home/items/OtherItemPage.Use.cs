using System.Collections;
using kvo.api;
using ServerData;

namespace kvo.client.home;

public sealed partial class OtherItemPage
{
    const int StageOrder = 500;
    const int RewardOrder = 630;
    const int BoxOrder = 1052;
    const int ChoiceOrder = 700;

    static bool IsLootBox(string rid) => rid.StartsWith(
        $"{cWalletManager.WalletCategory_Wallet}.{cWalletManager.WalletName_LootBox}.", StringComparison.Ordinal);

    static bool CanBeUsed(string rid) =>
        IsLootBox(rid) || cWalletManager.IsGachaTicket(rid) || cWalletManager.IsUnitSelectTicket(rid);

    void OfferUse(cIconKeysDataWallet wallet) => wallet.OpenSimpleDetailPage(onSetup: (_, popup) =>
        popup.SetupButton(WindowSimpleDetailPage.ButtonType.CLOSE_CENTER, () =>
        {
            popup.Close();
            if (IsLootBox(wallet.WalletData.Rid))
                CanvasManager.Instance.StartRoutine(PlayLootBoxGacha(wallet.WalletData.Rid));
            else if (cWalletManager.IsGachaTicket(wallet.WalletData.Rid))
                CanvasManager.Instance.StartRoutine(PlayGacha(wallet.WalletData.Name));
            else WindowPageUnitSelectTicket.Open(wallet.WalletData.Rid, ChoiceOrder, page =>
                page.OnDecisionAction = ExchangeTicket);
        }, "使用"));

    void ExchangeTicket(cShopData goods)
    {
        HashSet<int> known = [.. UserData.Instance.GetAllCharaIds()];
        ServerAccessManager.Instance.ExchangeShopItem(goods.id, 1, _ => ShowPrizes(
            [.. goods.shopItems.Rewards.Select(static reward =>
                new ItemData { rid = reward.GetRid(), count = (int)reward.Count })], known, goods.present_box),
            onError: null);
    }

    IEnumerator PlayGacha(string ticket)
    {
        yield return SimpleGachaPlay.PlayTicket(ticket);
        if (IsAlive) ChangeMainState(MainState.Item);
    }

    IEnumerator PlayLootBoxGacha(string rid)
    {
        HashSet<int> known = [.. UserData.Instance.GetAllCharaIds()];
        List<ItemData>? prizes = null;
        yield return ServerAccessManager.Instance.OpenLootBox(OpenLootBoxRequest.EnumSource.direct, rid, messageNo: 0,
            reply => prizes = [.. reply.AllPrizes], onError: null);
        if (prizes == null) yield break;

        yield return GachaLootBoxBase.Open(BoxOrder, popup =>
            popup.AddFinishCloseFunction(() => ShowPrizes(prizes, known)));
    }

    /// <summary>Whoever came is welcomed first. What lies among the presents hasn't come yet.</summary>
    void ShowPrizes(List<ItemData> prizes, HashSet<int> known, bool isInPresents = false)
    {
        var rewards = prizes.ConvertAll(static prize =>
            (Icon: cWalletManager.Instance.CreateIconData(prize), Count: (long)prize.count));
        (cIconKeysData, bool)[] units =
        [
            .. rewards.Select(static reward => reward.Icon).OfType<cIconKeysDataUnit>()
                .Where(static unit => !unit.IsBomUnitIcon)
                .Select(unit => ((cIconKeysData)unit, !known.Contains(unit.UnitData.Id))),
        ];
        if (units.Length > 0 && !isInPresents)
            WindowPageUnitAcquisition.Open(units, skipAcquired: false, StageOrder, Tell);
        else Tell();

        void Tell() => WindowPageRewardItemViewBase.Open(rewards,
            cMessageExpand.GetMessage(
                isInPresents ? eMessage.GET_REWARD_PRESENT_ITEM_TEXT : eMessage.GET_REWARD_ITEM_TEXT),
            WindowPageController.ParentType.TopPopup, RewardOrder, popup => popup.AddFinishCloseFunction(() =>
            {
                if (IsAlive) ChangeMainState(MainState.Item);
            }));
    }
}
