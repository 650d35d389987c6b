/*
 * Shows the first of several rewards as an icon and decides what a tap on it does. Setup stores
 * the rewards and the callback, and Show sets the state and can be called again whenever that
 * changes. A tap reads both: the callback runs if the reward is due, a popup lists all the rewards
 * if it isn't yet, and nothing happens once it was received.
 */
namespace kvo.client.events;

/// <summary>
/// The reward of a line or of the whole sheet. A tap receives it if it is due, and describes it otherwise.
/// </summary>
public sealed class BingoRewardIcon : Component
{
    [Template] cIconBase m_icon = null!;
    [Template] TextLabel m_itemCountText = null!;
    [Template] SceneObject m_rewardReceivedRoot = null!;
    [Template] SceneObject m_rewardReceiveEffect = null!;
    [Template] int m_rewardReceiveSeName = 200001;

    IReadOnlyList<BingoWalletData> m_rewards = [];
    Action? m_onReceive;
    bool m_isReceivable;
    bool m_isReceived;

    public void Setup(IReadOnlyList<BingoWalletData> rewards, Action onReceive)
    {
        m_rewards = rewards;
        m_onReceive = onReceive;
        var icon = rewards.Count == 0 ? null : IconOf(rewards[0]);
        // Without rewards, or without an icon for the first one, the whole object is hidden and
        // the rest is skipped.
        Object.IsActive = icon != null;
        if (icon == null) return;

        m_icon.Setup(icon);
        m_icon.OnIconSelectAction = _ => OnIconSelect();
        m_icon.OnIconLongSelectAction = OpenIconDialog;
        // A single item goes without a number; from 2 on the count is shown.
        m_itemCountText.Object.IsActive = rewards[0].Count > 1;
        m_itemCountText.Text = cMessageExpand.GetText(eMessage.CROSS_COUNT, rewards[0].Count);
    }

    public void Show(bool isReceivable, bool isReceived)
    {
        // Received wins over due: a complete line whose reward was taken may come in as true and
        // true, and gives false here, so the effect stays off.
        m_isReceivable = isReceivable && !isReceived;
        m_isReceived = isReceived;
        m_rewardReceiveEffect.IsActive = m_isReceivable;
        m_rewardReceivedRoot.IsActive = isReceived;
        m_icon.SetColorEffectiveness(!isReceived);
    }

    public static cIconKeysData? IconOf(BingoWalletData reward) =>
        cWalletManager.Instance.CreateIconData(reward.WalletCategory, reward.WalletName);

    void OnIconSelect()
    {
        if (m_isReceived) return;

        SoundManager.Instance.PlaySe(m_rewardReceiveSeName);
        if (m_isReceivable) m_onReceive?.Invoke();
        else WindowPageRewardItemViewBase.Open(m_rewards.Select(static reward => (IconOf(reward), (long)reward.Count)),
            cMessageExpand.GetMessage(eMessage.BINGO_REWARD_ITEM_VIEW_POPUP), WindowPageController.ParentType.Main,
            CanvasOrder.HomeRewards);
    }

    static void OpenIconDialog(cIconKeysData icon)
    {
        if (icon is cIconKeysDataUnit { UnitData: PlayerData unit })
        {
            if (unit.IsBom) HomeWindowPageBomDetail.Open(unit);
            else HomeWindowPageUnitDetailRework.Open(unit);
        }
        else if (icon is cIconKeysDataUnitSkin costume)
            ShopExchangeSkinShopWindow.OpenViewOnlyWindow(costume.UnitData.Id, costume.SkinId);
        else icon.OpenSimpleDetailPage();
    }
}
