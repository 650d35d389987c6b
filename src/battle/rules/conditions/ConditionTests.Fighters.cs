/*
 * Answers conditions from the live state of a fighter, or from how it relates to the owner of the
 * conditions. The rows are merged into Rows, from which Of picks one test by its kind. Most rows
 * go through Target, which fails when there is no target or when the lambda returns null. Rows
 * that need the owner or the record read the subject directly, so they have to check for missing
 * things themselves.
 */
namespace kvo.battle;

/// <summary>Conditions about fighters and their state.</summary>
static partial class ConditionTests
{
    /// <summary>
    /// A kind may stand in only one of the tables, because Rows is built by a constructor that
    /// throws on a duplicate key; a repeat within this initializer would silently replace the
    /// earlier row. The result type of a lambda selects the helper: IsBlock gives a fact for Is,
    /// HpRate a number for Fits. A failed cast gives null, so IsSkillActivated fails for a target
    /// that isn't a Player, even when inverted.
    /// </summary>
    static Dictionary<eTalentCondType, ConditionTest> Fighters() => new()
    {
        [eTalentCondType.IsPlayerUnit] = IsOfSide(eBattleObjectType.Player),
        [eTalentCondType.IsEnemyUnit] = IsOfSide(eBattleObjectType.Enemy),
        [eTalentCondType.IsBoss] = Target(static target => (target.ObjectType & eBattleObjectType.Boss) != 0),
        [eTalentCondType.IsToken] = Target(static target => target.Data.IsToken),

        [eTalentCondType.IsBlock] = Target(static target => target.IsBlocking),
        [eTalentCondType.IsMoving] = Target(static target => target.IsMoving),
        [eTalentCondType.IsWaitMotion] = Target(static target => target.CheckNowAnim(CharacterState.Type.Wait)),
        [eTalentCondType.IsStun] = Target(static target => Suffers(target, CharacterStatus.Type.Stun)),
        [eTalentCondType.IsPetrifaction] = Target(static target => Suffers(target, CharacterStatus.Type.Petrifaction)),
        [eTalentCondType.IsPoison] = Target(static target => Suffers(target, CharacterStatus.Type.Poison)),
        [eTalentCondType.IsSkillActivated] = Target(static target => (target as Player)?.IsSkillActivated),

        [eTalentCondType.HpRate] = Target(static target => target.LifePercent),
        [eTalentCondType.ExistenceTime] = Target(static target => target.ExistenceTime),
        [eTalentCondType.WaitTime] = Target(static target => target.AttackIntervalCounter),
        [eTalentCondType.AttackCount] = Target(static target => target.AttackTimes),
        [eTalentCondType.ContinuousAttackCount] = Target(static target => target.AttackCounter),
        [eTalentCondType.AttackTargetCount] = Target(static target => target.AttackData.LockTargetCount),
        [eTalentCondType.BlockCount] = Target(static target => target.AttackData.BlockList.Count),
        [eTalentCondType.MoveDownCount] = Target(static target => target.DownData?.GetMoveDownCount()),
        [eTalentCondType.AliveSlaveCount] = Target(static target => CountSlaves(target)),
        [eTalentCondType.RevivalCount] = Target(static target => target.Data.Statistics.RevivalCount),
        [eTalentCondType.TotalAttackCount] = Target(static target => target.Data.Statistics.AttackCount),
        [eTalentCondType.TotalSkillCount] = Target(static target => target.Data.Statistics.SkillCount),
        [eTalentCondType.EntryPoint] = Target(static target => ToInt((target as Character)?.GetNowPointTagName())),
        [eTalentCondType.ExtraIndex] = static (in c, in s) =>
            s.Target is Character target && c.FitsAny(target.GetExtraConditionIndices()),

        // The relation to the owner
        [eTalentCondType.IsOwner] = static (in c, in s) => s.Owner is not null && c.Is(s.Target == s.Owner),
        [eTalentCondType.IsFriend] = static (in c, in s) => IsFriend(s) is { } fact && c.Is(fact),
        [eTalentCondType.IsEnemy] = static (in c, in s) => IsFriend(s) is { } fact && c.Is(!fact),
        [eTalentCondType.IsOwnerToken] = static (in c, in s) =>
            s.Owner is Character owner && c.Is(owner.IsEqualServantToken(s.Data as TokenData)),
        [eTalentCondType.IsBlockedByOwner] = static (in c, in s) =>
            s is { Target: { } target, Owner: { } owner } && c.Is(owner.AttackData.IsBlockingTarget(target)),
        [eTalentCondType.IsAttributeSameAsOwner] = static (in c, in s) =>
            s is { Target: { } target, Owner: { } owner } && c.Is(target.Data.Attribute.Id == owner.Data.Attribute.Id),
    };

    /// <summary>Also works for a record, so that the reach of a unit can be shown before it is sent.</summary>
    static ConditionTest IsOfSide(eBattleObjectType side) => (in c, in s) =>
        (s.Target?.ObjectType ?? s.Data?.ObjectType) is { } type && c.Is((type & side) != 0);

    /// <summary>
    /// Null for a target that isn't a Character, which fails the condition in both directions. A
    /// Character without the status gives false instead, and an inverted condition accepts that.
    /// </summary>
    static bool? Suffers(BattleObject target, CharacterStatus.Type type) => (target as Character)?.Status.IsValid(type);

    /// <summary>Null if one of the two is missing.</summary>
    static bool? IsFriend(in ConditionSubject subject) =>
        subject is { Target: { } target, OwnerData: { } owner } ? owner.ObjectType.IsFriend(target.ObjectType) : null;

    /// <summary>
    /// Counts the slaves of a fighter. Only enemies have any, although others may have the same number.
    /// </summary>
    static int CountSlaves(BattleObject master)
    {
        int count = 0;
        // The answer here is 0 and not null, so AliveSlaveCount still compares a number for other
        // fighters, and a condition that 0 fits is true for them.
        if (master is not Enemy) return count;

        var enemies = master.Battle.EnemyManager.GetBattleObjects();
        // Slaves are linked by the index of their master, and dead ones that are still listed
        // don't count. With a master of index 3 and enemies whose master indices are 3, 3 (dead)
        // and 5, the result is 1.
        for (int i = 0; i < enemies.Count; i++)
            if (enemies[i].SlaveMasterAppIndex == master.AppIndex && !enemies[i].IsDead) count++;
        return count;
    }

    /// <summary>The number in a tag: -1 for other texts, null for a missing tag.</summary>
    static int? ToInt(string? tag) => tag is null ? null : int.TryParse(tag, out int number) ? number : -1;
}
