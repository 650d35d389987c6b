namespace kvo.client.ui;

/// <summary>Shows how much of an item something costs, and how much of it the player has.</summary>
public sealed class CostIcon : Component
{
    const int AboveWindow = 50;

    [Template] cIconBase m_iconBase = null!;
    [Template] TextLabel? m_costText = null;
    [Template] TextLabel? m_possText = null;

    /// <summary>Replaces the other label when the player doesn't have enough.</summary>
    [Template] TextLabel? m_shortagePossText = null;

    public void Setup(cIconKeysData data, long costValue, long possValue,
        cTimelineIconPartsFadeController? partsFadeController = null)
    {
        m_iconBase.Setup(data, partsFadeController);
        m_iconBase.OnIconLongSelectAction = _ => OnClick();
        Show(m_costText, costValue, isShown: true);
        Show(m_possText, possValue, isShown: possValue >= costValue);
        Show(m_shortagePossText, possValue, isShown: possValue < costValue);
    }

    /// <summary>Describes the item and where it is found, in front of the window that asks for it.</summary>
    public void OnClick() => m_iconBase.Data?.OpenSimpleDetailPage(
        Math.Max(0, (Object.GetAbove<Canvas>()?.Order ?? 0) - CanvasOrder.HomePages) + AboveWindow);

    static void Show(TextLabel? label, long value, bool isShown)
    {
        if (label == null) return;

        cTextUtl.SetText(label, value);
        label.Object.IsActive = isShown;
    }
}
