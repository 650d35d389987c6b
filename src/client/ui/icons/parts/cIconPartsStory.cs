namespace kvo.client.ui;

/// <summary>The marks for a unit's stories, and one for a new story.</summary>
public sealed class cIconPartsStory : Component
{
    [Template] ImageView m_attention = null!;
    [Template] ImageView[] m_openStories = [];

    /// <param name="storyStates">True for each story that can be read: its mark is white, the others are grey. Marks
    /// without a story are hidden.</param>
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
