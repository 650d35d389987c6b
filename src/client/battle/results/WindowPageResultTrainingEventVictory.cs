namespace kvo.client.battle;

/// <summary>The animation between a training battle and its summary.</summary>
public sealed class WindowPageResultTrainingEventVictory : Component
{
    [Template] TimelinePlayer? m_animation = null;

    public void Setup(Action callback)
    {
        ResultAnimation.PlaceInFront(Object);
        ResultAnimation.Play(Object, m_animation, callback);
    }
}
