namespace kvo.client.events;

/// <summary>All steps in the growth of a festival's unit, and which of them the player has reached.</summary>
public sealed class EventCharacterGrowthListPopup : WindowCreatePage
{
    [Template] EventCharacterGrowthListContent m_originalContent = null!;
    [Template] SceneObject m_contentParent = null!;
    [Template] StandingPicture m_unitStandingPicture = null!;

    /// <summary>The shore and the waves on the steps, for a festival there.</summary>
    [Template] SceneObject[] m_sea = [];

    /// <summary>A framed picture of another festival's place.</summary>
    [Template] SceneObject m_inland = null!;
    [Template] ImageView m_inlandPicture = null!;

    public void Setup(int eventId, int chapterId, Sprite? inland)
    {
        m_inlandPicture.Sprite = inland;
        m_inland.IsActive = inland != null;
        foreach (var part in m_sea) part.IsActive = inland == null;

        var steps = EventDataBase.Instance.GetEventCharacterGrowthDataTable().table
            .Where(step => step.event_id == eventId).ToList();
        int stars = QuestDataBase.Instance.CountStars(chapterId);
        foreach (var step in steps)
            m_originalContent.Object.Copy(m_contentParent).Get<EventCharacterGrowthListContent>()!
                .Setup(step, isReached: stars >= step.star_count);
        m_originalContent.Object.IsActive = false;
        if (steps.Count > 0)
            AddStartOpenFunction(() => GrowingUnit.Show(m_unitStandingPicture, steps[0], CanvasOrder.HomePages));
    }

    public void OnClose() => Close();
}

/// <summary>One step: the stars that it needs, and what it brings.</summary>
public sealed class EventCharacterGrowthListContent : Component
{
    [Template] TextLabel m_startValueText = null!;
    [Template] TextLabel m_text = null!;

    /// <summary>Covers a step that isn't reached yet.</summary>
    [Template] SceneObject m_cover = null!;

    public void Setup(EventCharacterGrowthData step, bool isReached)
    {
        Object.IsActive = true;
        cTextUtl.SetText(m_startValueText, step.star_count);
        m_text.Text = step.list_text;
        m_cover.IsActive = !isReached;
    }
}
