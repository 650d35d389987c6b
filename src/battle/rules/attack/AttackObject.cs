namespace kvo.battle;

/// <summary>A thing of the field that attacks: it knows when it may, and how often it strikes.</summary>
public abstract partial class AttackObject : FieldObject
{
    public enum AttackDirectionType
    {
        Front = 0,
        Top = 1,
        Bottom = 2,
    }

    protected AttackObject(GameSystem battle) : base(battle) => AttackData = new((BattleObject)this, null);

    /// <summary>Whom it attacks, and with what. Before <see cref="SetupAttackData"/> it attacks nobody.</summary>
    public AttackData AttackData { get; private set; }

    /// <summary>Blows struck so far.</summary>
    public int AttackTimes { get; private set; }

    /// <summary>Blows of the present attack motion.</summary>
    public int AttackCounter { get; private set; }

    /// <summary>Steps since the last attack.</summary>
    public int AttackIntervalCounter { get; private set; }
    public bool IsAttackReady => throw new NotImplementedException();

    /// <summary>Before a blow falls: talents may change it, and ask for more shots.</summary>
    protected abstract void StartAttack();

    /// <summary>After a blow has fallen.</summary>
    protected abstract void EndAttack();

    /// <summary>What happens when a blow of the attack motion falls, instead of the attack itself.</summary>
    public void SetAttackHitFunction(Action<SkeletonEvent?> function) => throw new NotImplementedException();
    public void SetDefaultAttackHitFunction() => throw new NotImplementedException();

    /// <summary>Where a shot leaves the figure: the bone that the motion names.</summary>
    public Vector2 GetShotPos(SkeletonEvent? skeletonEvent) => throw new NotImplementedException();

    /// <param name="count">So many attacks of one motion may follow each other.</param>
    /// <param name="isLockOnBlocker">The further ones go at whom it blocks.</param>
    public void SetAdditionalAttack(int count, bool isLockOnBlocker) => throw new NotImplementedException();

    /// <summary>Another attack may follow the present one.</summary>
    protected bool IsAdditionalAttack => throw new NotImplementedException();
    protected bool IsLockOnBlocker => throw new NotImplementedException();

    /// <summary>Steps between two attacks.</summary>
    protected int AttackInterval { get; set; }

    /// <summary>Blows of one attack motion.</summary>
    protected int AttackCount { get; set; } = 1;

    /// <summary>The present blow becomes so many shots, the first included; 0 is an ordinary blow.</summary>
    protected int ShotCount { get; set; }

    /// <summary>Steps between them.</summary>
    protected int ShotInterval { get; set; }

    /// <param name="motions">The attack motions of its figure, and how long their phases last.</param>
    protected void SetupAttackData(AttackData attackData, IEnumerable<cMotionData> motions) => throw new NotImplementedException();

    /// <summary>When an attack is over: whatever talents changed of it is forgotten.</summary>
    protected void ResetAttackData() => throw new NotImplementedException();

    /// <summary>In every step in which it doesn't attack.</summary>
    protected void IncrementAttackIntervalCounter() => throw new NotImplementedException();

    /// <summary>One step of its motion, in which its blows fall, and of its further shots.</summary>
    protected void UpdateMotion() => throw new NotImplementedException();

    protected AttackDirectionType GetTargetAttackDirectionType() => throw new NotImplementedException();
    protected void LookAtAttackTarget() => throw new NotImplementedException();
    protected void LookAtBlockTarget() => throw new NotImplementedException();
}
