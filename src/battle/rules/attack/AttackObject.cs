namespace kvo.battle;

/// <summary>
/// An object on the field that attacks. It counts the steps between attacks, and strikes when the attack motion
/// reaches its events; <see cref="AttackData"/> knows the targets. Derived classes decide when it attacks.
/// </summary>
public abstract partial class AttackObject : FieldObject
{
    /// <summary>The events that divide an attack motion into phases.</summary>
    static readonly InGameObjectEvent.EventType[] SkeletonAttackEventTypes =
    [
        InGameObjectEvent.EventType.ATTACK_START,
        InGameObjectEvent.EventType.ATTACK_READY,
        InGameObjectEvent.EventType.ATTACK_TRIGGER,
        InGameObjectEvent.EventType.ATTACK_WAIT,
        InGameObjectEvent.EventType.ATTACK_END,
    ];

    /// <summary>How many attacks can follow each other.</summary>
    int m_additionalAttackCount = 1;

    /// <summary>Called instead of the attack; null for the attack itself.</summary>
    Action<SkeletonEvent?>? m_attackHitFunction;

    protected AttackObject(GameSystem battle) : base(battle) => AttackData = new((BattleObject)this, null);

    /// <summary>Its targets and weapons. Before <see cref="SetupAttackData"/> it attacks nobody.</summary>
    public AttackData AttackData { get; private set; }

    /// <summary>The number of blows so far.</summary>
    public int AttackTimes { get; private set; }

    /// <summary>The number of blows in the present attack motion.</summary>
    public int AttackCounter { get; private set; }

    /// <summary>Steps since the last attack.</summary>
    public int AttackIntervalCounter { get; private set; }
    public bool IsAttackReady => AttackIntervalCounter >= AttackInterval;

    /// <summary>Steps between two attacks.</summary>
    public int AttackInterval { get; protected set; }

    /// <summary>The number of blows in an attack motion.</summary>
    protected int AttackCount { get; set; } = 1;

    /// <summary>Whether another attack can follow the present one.</summary>
    protected bool IsAdditionalAttack => AttackCounter < m_additionalAttackCount;

    /// <summary>Whether further attacks hit the blocked enemies.</summary>
    protected bool IsLockOnBlocker { get; private set; }

    /// <summary>Called before a blow lands. Talents can change it, add shots, or choose other targets.</summary>
    protected abstract void StartAttack();

    /// <summary>Called after a blow has landed.</summary>
    protected abstract void EndAttack();

    /// <param name="motions">The attack motions of its figure, with the length of their phases.</param>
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

    /// <summary>Called after an attack, to forget the changes of talents.</summary>
    protected void ResetAttackData()
    {
        AttackData.Reset();
        IsLockOnBlocker = false;
        m_additionalAttackCount = 1;
        AttackCount = 1;
        AttackIntervalCounter = 0;
        AttackCounter = 0;
    }

    /// <summary>Called in every step without an attack.</summary>
    protected void IncrementAttackIntervalCounter() => AttackIntervalCounter++;

    /// <param name="count">How many attacks can follow each other, with the first one.</param>
    /// <param name="isLockOnBlocker">Whether the further ones hit the blocked enemies.</param>
    public void SetAdditionalAttack(int count, bool isLockOnBlocker)
    {
        m_additionalAttackCount = count;
        IsLockOnBlocker = isLockOnBlocker;
    }

    /// <summary>Sets what happens at the events of the attack motion instead of an attack.</summary>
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
