namespace kvo.battle;

/// <summary>
/// A thing of the field that attacks. It counts the steps between its attacks and lets its blows fall when its attack
/// motion comes to them; <see cref="AttackData"/> knows whom they hit. When it attacks is up to its kind.
/// </summary>
public abstract partial class AttackObject : FieldObject
{
    /// <summary>Where an attack motion is cut into its phases.</summary>
    static readonly InGameObjectEvent.EventType[] SkeletonAttackEventTypes =
    [
        InGameObjectEvent.EventType.ATTACK_START,
        InGameObjectEvent.EventType.ATTACK_READY,
        InGameObjectEvent.EventType.ATTACK_TRIGGER,
        InGameObjectEvent.EventType.ATTACK_WAIT,
        InGameObjectEvent.EventType.ATTACK_END,
    ];

    /// <summary>So many attacks may follow each other.</summary>
    int m_additionalAttackCount = 1;

    /// <summary>Null for the attack itself.</summary>
    Action<SkeletonEvent?>? m_attackHitFunction;

    protected AttackObject(GameSystem battle) : base(battle) => AttackData = new((BattleObject)this, null);

    /// <summary>Whom it attacks, and with what. Before <see cref="SetupAttackData"/> it attacks nobody.</summary>
    public AttackData AttackData { get; private set; }

    /// <summary>Blows struck so far.</summary>
    public int AttackTimes { get; private set; }

    /// <summary>Blows of the present attack motion.</summary>
    public int AttackCounter { get; private set; }

    /// <summary>Steps since the last attack.</summary>
    public int AttackIntervalCounter { get; private set; }
    public bool IsAttackReady => AttackIntervalCounter >= AttackInterval;

    /// <summary>Steps between two attacks.</summary>
    public int AttackInterval { get; protected set; }

    /// <summary>Blows of one attack motion.</summary>
    protected int AttackCount { get; set; } = 1;

    /// <summary>Another attack may follow the present one.</summary>
    protected bool IsAdditionalAttack => AttackCounter < m_additionalAttackCount;

    /// <summary>Further attacks go at whom it blocks.</summary>
    protected bool IsLockOnBlocker { get; private set; }

    /// <summary>Before a blow falls: talents may change it, ask for more shots, or aim anew.</summary>
    protected abstract void StartAttack();

    /// <summary>After a blow has fallen.</summary>
    protected abstract void EndAttack();

    /// <param name="motions">The attack motions of its figure, and how many steps their phases last.</param>
    protected void SetupAttackData(AttackData attackData, IEnumerable<cMotionData> motions)
    {
        AttackData = attackData;
        m_attackHitFunction = null;
        var clock = InGameObjectData.GetInGameObjectEvent();
        foreach (var motion in motions)
        {
            clock.AddAnimDivideData(motion.motionName, SkeletonAttackEventTypes, motion.motionFrames);
            clock.AddKeyframeAction(motion.motionName, InGameObjectEvent.EventType.ATTACK_HIT, ActAttackHitFunction);
        }
    }

    /// <summary>When an attack is over: whatever talents changed of it is forgotten.</summary>
    protected void ResetAttackData()
    {
        AttackData.Reset();
        IsLockOnBlocker = false;
        m_additionalAttackCount = 1;
        AttackCount = 1;
        AttackIntervalCounter = 0;
        AttackCounter = 0;
    }

    /// <summary>In every step in which it doesn't attack.</summary>
    protected void IncrementAttackIntervalCounter() => AttackIntervalCounter++;

    /// <param name="count">So many attacks may follow each other, the first included.</param>
    /// <param name="isLockOnBlocker">The further ones go at whom it blocks.</param>
    public void SetAdditionalAttack(int count, bool isLockOnBlocker)
    {
        m_additionalAttackCount = count;
        IsLockOnBlocker = isLockOnBlocker;
    }

    /// <summary>What happens when a blow of the attack motion falls, instead of the attack itself.</summary>
    public void SetAttackHitFunction(Action<SkeletonEvent?> function) => m_attackHitFunction = function;
    public void SetDefaultAttackHitFunction() => m_attackHitFunction = null;

    void ActAttackHitFunction(SkeletonEvent? hit)
    {
        if (m_attackHitFunction is { } function) function(hit);
        else AttackFunction(hit);
    }

    void AttackFunction(SkeletonEvent? hit)
    {
        LookAtAttackTarget();
        AttackTimes++;
        AttackCounter++;
        m_shotCounter++;
        m_shotPos = GetShotPos(hit);

        StartAttack();
        AttackData.Attack(m_shotPos);
        EndAttack();

        if (AttackCounter < AttackCount)
            InGameObjectData.GetInGameObjectEvent().Seek(InGameObjectEvent.EventType.ATTACK_READY);
        if (ShotCount == 0) ClearRapidFire();
    }
}
