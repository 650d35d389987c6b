namespace kvo.client.events;

/// <summary>The rewards of complete lines and of the complete sheet.</summary>
public sealed partial class BingoPage
{
    void OnReceiveLineRewardData(BingoLineData line)
    {
        if (!IsCampaignRunning()) return;

        bool isTooMuch = IsTooMuch(line.Reward);
        ServerAccessManager.Instance.ReceiveLineReward(m_bingoData.ID, line.LineType, line.LineIndex, _ =>
        {
            line.IsRewardReceived = true;
            m_sheetView.GetLineView(line).SetRewardReceived();
            Celebrate(line.Reward, isTooMuch);
        }, onError: null);
    }

    void OnReceiveCompleteRewardData()
    {
        if (!IsCampaignRunning()) return;

        bool isTooMuch = IsTooMuch(m_sheetData.CompleteReward);
        ServerAccessManager.Instance.ReceiveCompleteReward(m_bingoData.ID, _ =>
        {
            m_sheetData.IsCompleteRewardReceived = true;
            m_sheetView.ShowCompleteReward();
            Celebrate(m_sheetData.CompleteReward, isTooMuch);
        }, onError: null);
    }

    /// <param name="isTooMuch">Whether the player has no room for all of it. This has to be found out before the
    /// rewards arrive.</param>
    void Celebrate(IReadOnlyList<BingoWalletData> rewards, bool isTooMuch) => StartRoutine(Celebration.Show(
        [.. rewards.Select(static reward => (BingoRewardIcon.IconOf(reward), (long)reward.Count))],
        isTooMuch ? eMessage.GET_REWARD_ITEM_PARTIAL_TEXT : eMessage.GET_REWARD_ITEM_TEXT,
        WindowPageController.ParentType.Main, CanvasOrder.HomeRewards));

    static bool IsTooMuch(IReadOnlyList<BingoWalletData> rewards) =>
        rewards.Any(static reward => reward.IsOverflowReceive());
}
