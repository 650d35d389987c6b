namespace kvo.client.quest;

/// <summary>The picture of a boss. It is only partly visible before the boss can be challenged.</summary>
public sealed class cQuestBossChallengeContentThumbnail : Component
{
    [Template] SceneObject m_activeObj = null!;
    [Template] SceneObject m_lockObj = null!;

    public void Setup(bool isLock)
    {
        m_activeObj.IsActive = !isLock;
        m_lockObj.IsActive = isLock;
    }
}
