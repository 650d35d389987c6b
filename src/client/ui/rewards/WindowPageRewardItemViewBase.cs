using ParentType = kvo.client.ui.WindowPageController.ParentType;

namespace kvo.client.ui;

/// <summary>
/// Shows the player's new rewards. Every screen that gives something calls <see cref="Open"/>. A single reward
/// is shown large, several as a list.
/// </summary>
public abstract class WindowPageRewardItemViewBase : WindowCreatePage
{
    [Template] CanvasOrderController m_canvasController = null!;
    [Template] TextBox? m_textBox = null;
    [Template] SceneObject? m_bgParticleRoot = null;

    /// <param name="rewards">The rewards and their numbers. Those with the number 0 are left out.</param>
    /// <param name="message">Title and text. By default the popup says that the player has received the
    /// following.</param>
    /// <param name="sortingOrder">A little above <see cref="CanvasOrder.HomePages"/>, <see
    /// cref="CanvasOrder.TopPopup"/> in the results of a battle, <see cref="CanvasOrder.AboveMain"/> over those of a
    /// draw and after a story.</param>
    /// <param name="callback">Called with the open popup, for example to wait for its end.</param>
    public static Routine? Open(IEnumerable<(cIconKeysData? Icon, long Count)> rewards, MessageData? message,
        ParentType parentType, int sortingOrder,
        Action<WindowPageRewardItemViewBase>? callback = null,
        eRewardItemViewPopupWindowType windowType = eRewardItemViewPopupWindowType.None)
    {
        List<(cIconKeysData? Icon, long Count)> received = [.. rewards.Where(static reward => reward.Count > 0)];
        if (windowType == eRewardItemViewPopupWindowType.None)
            windowType = received.Count < 2
                ? eRewardItemViewPopupWindowType.Single : eRewardItemViewPopupWindowType.Multi;
        return WindowPageManager.Instance.CreateWindowAsync<WindowPageRewardItemViewBase>(
            windowType.GetPrefabPath(), popup =>
        {
            popup.m_canvasController.SetupUICanvas(sortingOrder);
            if (message is { } text) popup.m_textBox?.Setup(text.title, text.message);
            popup.Setup(received);
            WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack, parentType);
            callback?.Invoke(popup);
        }, ignoreIfStateChanged: true);
    }

    public void Setup(IEnumerable<(cIconKeysData? Icon, long Count)> rewards)
    {
        foreach (var (icon, count) in rewards) SetupItem(icon, count);
    }

    public void ActiveBgParticle(bool isActive) => m_bgParticleRoot?.IsActive = isActive;

    protected virtual void SetupItem(cIconKeysData? iconData, long count) { }
}
