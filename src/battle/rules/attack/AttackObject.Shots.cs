namespace kvo.battle;

/// <summary>Where shots leave its figure, and blows that become several shots.</summary>
public abstract partial class AttackObject
{
    int m_shotCounter;
    int ShotIntervalCounter;
    Vector2 m_shotPos;

    /// <summary>The present blow becomes so many shots, the first included; 0 is an ordinary blow.</summary>
    protected int ShotCount { get; set; }

    /// <summary>Steps between them.</summary>
    protected int ShotInterval { get; set; }

    /// <summary>
    /// Where a shot leaves the figure: at the bone that the motion names, with or without "ATTACK," before it.
    /// </summary>
    public Vector2 GetShotPos(SkeletonEvent? hit)
    {
        if (hit is null) return Vector2.Zero;

        string bone = hit.text;
        if (bone.Contains(',')) bone = bone.Split(',') is ["ATTACK", var named, ..] ? named : bone.Split(',')[0];
        return GetPosition() + GetBonePosition(bone) * Battle.SizeRate;
    }

    /// <summary>One step of its motion, in which its blows fall, and of its further shots.</summary>
    protected void UpdateMotion()
    {
        InGameObjectData.Action();
        UpdateRapidFire();
    }

    /// <summary>
    /// The blow itself has fallen in the same step. It was the first shot, so the second one comes a step earlier than
    /// those behind it.
    /// </summary>
    void UpdateRapidFire()
    {
        if (ShotCount == 0) return;

        if (ShotIntervalCounter++ > ShotInterval)
        {
            AttackData.Attack(m_shotPos);
            ShotIntervalCounter = 0;
            m_shotCounter++;
        }
        if (m_shotCounter >= ShotCount) ClearRapidFire();
    }

    void ClearRapidFire()
    {
        ShotCount = 0;
        m_shotCounter = 0;
        ShotInterval = 0;
        ShotIntervalCounter = 0;
        m_shotPos = Vector2.Zero;
    }
}
