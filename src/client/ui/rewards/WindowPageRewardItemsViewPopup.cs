/*
 * Adds a row per SetupItem call, so the rows follow the order of the calls.
 */
namespace kvo.client.ui;

/// <summary>Lists several rewards by their names.</summary>
public sealed class WindowPageRewardItemsViewPopup : WindowPageRewardItemViewBase
{
    [Template] cRecivedRewardContent m_rewardContent = null!;
    [Template] ScrollView m_scroll = null!;

    protected override void SetupItem(cIconKeysData? iconData, long count)
    {
        // The template row is only copied, never filled, so later copies start unchanged.
        var row = m_rewardContent.Object.Copy(m_scroll.Content.Object);
        row.IsActive = true;
        row.Get<cRecivedRewardContent>()!.Setup(iconData, count);
    }
}
