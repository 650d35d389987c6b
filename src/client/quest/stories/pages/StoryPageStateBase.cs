namespace kvo.client.quest;

/// <summary>Base of the story pages, each with the picture of a character.</summary>
public abstract class StoryPageStateBase<T> : cStateBasePage<T>
{
    [Template] StandingPicture m_standUnit = null!;

    /// <summary>The character whose picture is shown; 0 for none.</summary>
    protected int StandResourceId { get; private set; }

    protected StandingPicture Figure => m_standUnit;

    protected void SetupStandUnit(int resourceId, CharacterType.DrawIllust type)
    {
        if (resourceId == StandResourceId) return;

        StandResourceId = resourceId;
        m_standUnit.Show(resourceId, type);
    }

    protected void DeleteStandUnit()
    {
        StandResourceId = 0;
        m_standUnit.DestroyObject();
    }
}
