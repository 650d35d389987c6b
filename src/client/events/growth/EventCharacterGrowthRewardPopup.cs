namespace kvo.client.events;

/// <summary>Tells how a festival's unit has grown.</summary>
public sealed partial class EventCharacterGrowthRewardPopup : WindowCreatePage
{
    [Template] CanvasOrderController m_canvasOrder = null!;
    [Template] StandingPicture m_unitStandingPicture = null!;

    /// <summary>Copied for each step.</summary>
    [Template] EventCharacterGrowthRewardContent m_originalContent = null!;
    [Template] SceneObject m_contentParent = null!;

    /// <summary>The window. It has room for one step, and becomes higher with each further one.</summary>
    [Template] SceneObject m_window = null!;

    public void OnClose() => Close();

    void Setup(IReadOnlyList<EventCharacterGrowthData> steps)
    {
        m_canvasOrder.SetupUICanvas(CanvasOrder.TopPopup);
        foreach (var step in steps)
            m_originalContent.Object.Copy(m_contentParent).Get<EventCharacterGrowthRewardContent>()!.Setup(step);
        m_originalContent.Object.IsActive = false;
        m_window.Place.Size += new Vector2(0f, (steps.Count - 1) * m_originalContent.Place.Size.Y);
        AddStartOpenFunction(() => GrowingUnit.Show(m_unitStandingPicture, steps[0], CanvasOrder.TopPopup));
    }
}

/// <summary>What one step has brought.</summary>
public sealed class EventCharacterGrowthRewardContent : Component
{
    [Template] TextLabel m_text = null!;

    public void Setup(EventCharacterGrowthData step) => m_text.Text = step.get_text;
}
