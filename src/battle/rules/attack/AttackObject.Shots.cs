namespace kvo.battle;

/// <summary>The place where shots leave the figure, and blows that consist of several shots.</summary>
public abstract partial class AttackObject
{
    int m_shotCounter;
    int m_shotIntervalCounter;
    Vector2 m_shotPos;

    /// <summary>How many shots the present blow consists of; 0 for a usual blow.</summary>
    protected int ShotCount { get; set; }

    /// <summary>The steps between two shots.</summary>
    protected int ShotInterval { get; set; }

    /// <summary>
    /// The place where a shot leaves the figure: the bone that the motion names, with or without "ATTACK," before it.
    /// </summary>
    public Vector2 GetShotPos(SkeletonEvent? hit)
    {
        if (hit is null) return Vector2.Zero;

        string bone = hit.text;
        if (bone.Contains(',')) bone = bone.Split(',') is ["ATTACK", var named, ..] ? named : bone.Split(',')[0];
        return GetPosition() + GetBonePosition(bone) * Battle.SizeRate;
    }

    /// <summary>One step of the attack motion and of the further shots.</summary>
    protected void UpdateMotion()
    {
        InGameObjectData.Action();
        UpdateRapidFire();
    }

    /// <summary>
    /// Fires the further shots. The blow itself, which was the first shot, has landed in the same step, so the second
    /// one comes a step earlier than the later ones.
    /// </summary>
    void UpdateRapidFire()
    {
        if (ShotCount == 0) return;

        if (m_shotIntervalCounter++ > ShotInterval)
        {
            AttackData.Attack(m_shotPos);
            m_shotIntervalCounter = 0;
            m_shotCounter++;
        }
        if (m_shotCounter >= ShotCount) ClearRapidFire();
    }

    void ClearRapidFire()
    {
        ShotCount = 0;
        m_shotCounter = 0;
        ShotInterval = 0;
        m_shotIntervalCounter = 0;
        m_shotPos = Vector2.Zero;
    }
}
