using System.Collections;

namespace kvo.client.events;

/// <summary>What full lines and the full sheet bring.</summary>
public sealed partial class BingoPage
{
    const int RewardOrder = CanvasOrder.HomePages + 30;

    void OnReceiveLineRewardData(BingoLineData line)
    {
        if (!IsCampaignRunning()) return;

        var gift = new Gift(line.Reward);
        ServerAccessManager.Instance.ReceiveLineReward(m_bingoData.ID, line.LineType, line.LineIndex, _ =>
        {
            line.IsRewardReceived = true;
            m_sheetView.GetLineView(line).SetRewardReceived();
            StartRoutine(ShowReceived(gift));
        }, onError: null);
    }

    void OnReceiveCompleteRewardData()
    {
        if (!IsCampaignRunning()) return;

        var gift = new Gift(m_sheetData.CompleteReward);
        ServerAccessManager.Instance.ReceiveCompleteReward(m_bingoData.ID, _ =>
        {
            m_sheetData.IsCompleteRewardReceived = true;
            m_sheetView.ShowCompleteReward();
            StartRoutine(ShowReceived(gift));
        }, onError: null);
    }

    /// <summary>New units introduce themselves before the whole list is shown.</summary>
    static IEnumerator ShowReceived(Gift gift)
    {
        foreach (var costume in gift.Items.Select(static item => item.Icon).OfType<cIconKeysDataUnitSkin>())
            UserData.Instance.AddSkin(costume.UnitData.Id, costume.SkinId);
        if (gift.Units.Count > 0)
        {
            bool isShown = false;
            WindowPageUnitAcquisition.Open(
                gift.Units, skipAcquired: false, CanvasOrder.HomeFrame, () => isShown = true);
            while (!isShown) yield return null;
        }
        WindowPageRewardItemViewBase.Open(gift.Items,
            cMessageExpand.GetMessage(
                gift.IsTooMuch ? eMessage.GET_REWARD_ITEM_PARTIAL_TEXT : eMessage.GET_REWARD_ITEM_TEXT),
            WindowPageController.ParentType.Main, RewardOrder, static popup => popup.AddFinishCloseFunction(static () =>
                WindowPlayerRankupPage.UpdateRank(null, WindowPageController.ParentType.Main, RewardOrder)));
    }

    /// <summary>
    /// What a reward is to the player before he gets it: afterwards nothing is new, and everything is full.
    /// </summary>
    sealed class Gift
    {
        public Gift(IReadOnlyList<BingoWalletData> rewards)
        {
            IsTooMuch = rewards.Any(static reward => reward.IsOverflowReceive());
            Items = [.. rewards.Select(static reward => (BingoRewardIcon.IconOf(reward), (long)reward.Count))];
            Units = [.. Items.Select(static item => item.Icon).OfType<cIconKeysDataUnit>()
                .Where(static unit => !unit.UnitData.IsBom)
                .Select(static unit =>
                    ((cIconKeysData)unit, UserData.Instance.GetPossUnitFromCardId(unit.UnitData.Id) == null))];
        }

        public bool IsTooMuch { get; }
        public IReadOnlyList<(cIconKeysData? Icon, long Count)> Items { get; }
        public IReadOnlyList<(cIconKeysData Icon, bool IsNew)> Units { get; }
    }
}
