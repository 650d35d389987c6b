namespace kvo.client.ui;

/// <summary>Marks of somebody's stories, and one that says that something is new.</summary>
public sealed class cIconPartsStory : Component
{
    [Template] ImageView m_attention = null!;
    [Template] ImageView[] m_openStories = [];

    /// <param name="storyStates">The stories, with true for the open ones: their marks are white, the others grey.
    /// Marks beyond them are hidden.</param>
    public void Setup(bool attention, bool[] storyStates)
    {
        m_attention.Object.IsActive = attention;
        for (int i = 0; i < m_openStories.Length; i++)
        {
            m_openStories[i].Object.IsActive = i < storyStates.Length;
            if (i < storyStates.Length)
                m_openStories[i].Color = storyStates[i] ? Color.White : new Color(0.5f, 0.5f, 0.5f);
        }
    }
}
