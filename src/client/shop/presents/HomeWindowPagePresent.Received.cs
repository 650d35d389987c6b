using System.Collections;

namespace kvo.client.shop;

public sealed partial class HomeWindowPagePresent
{
    const int StageOrder = 500;
    const int RewardOrder = 630;

    static HashSet<int> KnownUnits() =>
        [.. UserData.Instance.GetAllPossUnitData().Select(static unit => unit.CharaId)];

    /// <summary>Whoever came is welcomed first.</summary>
    void ShowReceived(PresentItem[] received, HashSet<int> known, bool isMulti, bool allAccepted)
    {
        if (received is [{ reward.rid: var rid }] && cWalletManager.IsGachaTicket(rid))
        {
            CanvasManager.Instance.StartRoutine(DrawWith(rid));
            return;
        }
        (cIconKeysData Icon, long Count)[] rewards =
        [
            .. from present in received
            let icon = cWalletManager.Instance.CreateIconData(present.reward)
            where icon != null
            select (icon, present.reward.count),
        ];
        foreach (var skin in rewards.Select(static reward => reward.Icon).OfType<cIconKeysDataUnitSkin>())
            UserData.Instance.AddSkin(skin.UnitData.Id, skin.SkinId);
        (cIconKeysData, bool)[] units =
        [
            .. rewards.Select(static reward => reward.Icon).OfType<cIconKeysDataUnit>()
                .Where(static unit => !unit.IsBomUnitIcon)
                .Select(unit => ((cIconKeysData)unit, !known.Contains(unit.UnitData.Id))),
        ];
        if (units.Length > 0) WindowPageUnitAcquisition.Open(units, skipAcquired: false, StageOrder, Finish);
        else Finish();

        void Finish() => CanvasManager.Instance.StartRoutine(Received(rewards, isMulti, allAccepted));
    }

    /// <summary>A ticket is used as it arrives.</summary>
    IEnumerator DrawWith(string ticket)
    {
        yield return SimpleGachaPlay.PlayTicket(ticket.Split('.')[^1]);
        if (IsAlive) yield return Reload();
    }

    /// <summary>The list as it is now, then what came, then whether the player has risen.</summary>
    IEnumerator Received((cIconKeysData Icon, long Count)[] rewards, bool isMulti, bool allAccepted)
    {
        if (IsAlive) yield return Reload();
        if (rewards.Length == 0)
        {
            WindowMessagePopupManager.OpenItemMaxRewardWarning(RewardOrder);
            yield break;
        }
        WindowPageRewardItemViewBase.Open(
            rewards.Select(static reward => ((cIconKeysData?)reward.Icon, reward.Count)),
            cMessageExpand.GetMessage(
                allAccepted ? eMessage.GET_REWARD_ITEM_TEXT : eMessage.GET_REWARD_ITEM_PARTIAL_TEXT),
            WindowPageController.ParentType.Main, RewardOrder,
            static popup => popup.AddFinishCloseFunction(static () =>
                WindowPlayerRankupPage.UpdateRank(null, WindowPageController.ParentType.Main, RewardOrder)),
            isMulti ? eRewardItemViewPopupWindowType.Multi : eRewardItemViewPopupWindowType.Single);
    }
}
