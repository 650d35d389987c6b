namespace kvo.database;

/// <summary>The enumerations with which talents are written.</summary>
public static partial class TalentDefine
{
    /// <summary>The event of the battle that a talent reacts to.</summary>
    public enum TriggerTiming
    {
        None = 0,
        Passive = 1,
        Attack = 2,
        Block = 3,
        Organize = 4,
        Summon = 5,
        Sortie = 6,
        Evacuate = 7,
        Dead = 8,
        Lost = 9,
        EntryPoint = 10,
        Result = 11,
        SkillStart = 12,
        SkillFinish = 13,
        PointLanding = 14,
        PointJustLand = 15,
        PointFirstJustLand = 16,
        GetTreasure = 17,
        BattleEvent = 18,
        EarlyPassive = 19,
        SummonMatchAttribute = 20,
        EvacuateSlaveNoDestroy = 21,
        EvacuateSlaveDestroy = 22,
        Status = 23,
        PlayAttack = 24,
        ExternalSheetMax = 25,
        Manual = 26,
        CheckWeather = 27,
    }

    /// <summary>The moment at which a talent acts.</summary>
    public enum ActivateTiming
    {
        None = 0,
        Manual = 1,
        Instant = 2,
        AttackMotionStart = 3,
        AttackStart = 4,
        PreCalcForAttacker = 5,
        PreCalcForBlocker = 6,
        BeforeCalcForAttacker = 7,
        BeforeCalcForBlocker = 8,
        BeforeDamageForAttacker = 9,
        BeforeDamageForBlocker = 10,
        DamageSharingJudgement = 11,
        DeadlyForBlocker = 12,
        AfterDamageForAttacker = 13,
        AfterDamageForBlocker = 14,
        DestroyForAttacker = 15,
        DestroyForBlocker = 16,
        AttackEnd = 17,
        MatchAttribute = 18,
        EvacuateCostUp = 19,
        Passive = 20,
        CheckWeather = 21,
        BeforeLost = 22,
        Lost = 23,
        Max = 24,
    }

    /// <summary>The targets of a talent.</summary>
    public enum RangeType
    {
        None = 0,
        Owner = 1,
        FriendInRange = 2,
        FriendAll = 3,
        Guest = 4,
        EnemyInRange = 5,
        EnemyAll = 6,
        OwnerToken = 7,
        TokenInRange = 8,
        TokenAll = 9,
        Facility = 10,
        FacilityAll = 11,
        SamePoint = 12,
        All = 13,
        InRange = 14,
        BossInRange = 15,
        Max = 16,
    }

    public enum Range
    {
        Single = 0,
        Multi = 1,
        All = 2,
    }

    public enum Target
    {
        None = 0,
        Owner = 1,
        Guest = 2,
    }

    /// <summary>
    /// Whether talents with this event are checked in every step, and undone when their condition is no longer true.
    /// </summary>
    public static bool IsPassiveType(TriggerTiming timing) =>
        timing is TriggerTiming.Passive or TriggerTiming.PointLanding or TriggerTiming.EarlyPassive;
}
