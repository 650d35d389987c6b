namespace kvo.client.battle;

/// <summary>A last cheer before the summary of a training battle.</summary>
public sealed class WindowPageResultTrainingEventVictory : Component
{
    [Template] TimelinePlayer? m_animation = null;

    public void Setup(Action callback)
    {
        ResultAnimation.PlaceInFront(Object);
        ResultAnimation.Play(Object, m_animation, callback);
    }
}
