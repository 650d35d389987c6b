namespace kvo.client.quest;

/// <summary>What a boss looks like from here, and how little one sees of him before his time.</summary>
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
