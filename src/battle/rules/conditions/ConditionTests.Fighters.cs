using System.Globalization;

namespace kvo.battle;

/// <summary>What somebody on the field is, and how he fares.</summary>
static partial class ConditionTests
{
    static Dictionary<eTalentCondType, ConditionTest> Fighters() => new()
    {
        [eTalentCondType.IsPlayerUnit] = static (in c, in s) => s.Target is { } target && c.Is((target.ObjectType & eBattleObjectType.Player) != 0),
        [eTalentCondType.IsEnemyUnit] = static (in c, in s) => s.Target is { } target && c.Is((target.ObjectType & eBattleObjectType.Enemy) != 0),
        [eTalentCondType.IsBoss] = static (in c, in s) => s.Target is { } target && c.Is((target.ObjectType & eBattleObjectType.Boss) != 0),
        [eTalentCondType.IsToken] = static (in c, in s) => s.Target is { } target && c.Is(target.Data.IsToken),

        [eTalentCondType.IsBlock] = static (in c, in s) => s.Target is { } target && c.Is(target.IsBlocking),
        [eTalentCondType.IsMoving] = static (in c, in s) => s.Target is { } target && c.Is(target.IsMoving),
        [eTalentCondType.IsWaitMotion] = static (in c, in s) => s.Target is { } target && c.Is(target.CheckNowAnim(CharacterState.Type.Wait)),
        [eTalentCondType.IsStun] = static (in c, in s) => Suffers(c, s, CharacterStatus.Type.Stun),
        [eTalentCondType.IsPetrifaction] = static (in c, in s) => Suffers(c, s, CharacterStatus.Type.Petrifaction),
        [eTalentCondType.IsPoison] = static (in c, in s) => Suffers(c, s, CharacterStatus.Type.Poison),
        [eTalentCondType.IsSkillActivated] = static (in c, in s) => s.Target is Player unit && c.Is(unit.IsSkillActivated),
        [eTalentCondType.HpRate] = static (in c, in s) => s.Target is { } target && c.Fits(target.LifePercent),
        [eTalentCondType.ExistenceTime] = static (in c, in s) => s.Target is { } target && c.Fits(target.ExistenceTime),
        [eTalentCondType.WaitTime] = static (in c, in s) => s.Target is { } target && c.Fits(target.AttackIntervalCounter),
        [eTalentCondType.AttackCount] = static (in c, in s) => s.Target is { } target && c.Fits(target.AttackTimes),
        [eTalentCondType.ContinuousAttackCount] = static (in c, in s) => s.Target is { } target && c.Fits(target.AttackCounter),
        [eTalentCondType.AttackTargetCount] = static (in c, in s) => s.Target is { } target && c.Fits(target.AttackData.LockTargetList.Count),
        [eTalentCondType.BlockCount] = static (in c, in s) => s.Target is { } target && c.Fits(target.AttackData.BlockList.Count),
        [eTalentCondType.MoveDownCount] = static (in c, in s) => s.Target?.DownData is { } gauge && c.Fits(gauge.GetMoveDownCount()),
        [eTalentCondType.EntryPoint] = static (in c, in s) => s.Target is Character target && c.Fits(ToInt(target.GetNowPointTagName())),
        [eTalentCondType.ExtraIndex] = static (in c, in s) => s.Target is Character target && c.FitsAny(target.GetExtraConditionIndices()),
        [eTalentCondType.AliveSlaveCount] = static (in c, in s) => s.Target is { } target && c.Fits(CountSlaves(target)),

        // How he stands to the owner
        [eTalentCondType.IsOwner] = static (in c, in s) => s.Owner is not null && c.Is(s.Target == s.Owner),
        [eTalentCondType.IsFriend] = static (in c, in s) => IsFriend(s) is { } fact && c.Is(fact),
        [eTalentCondType.IsEnemy] = static (in c, in s) => IsFriend(s) is { } fact && c.Is(!fact),
        [eTalentCondType.IsOwnerToken] = static (in c, in s) => s.Owner is Character owner && c.Is(owner.IsEqualServantToken(s.Data as TokenData)),
        [eTalentCondType.IsBlockedByOwner] = static (in c, in s) => s is { Target: { } target, Owner: { } owner } && c.Is(owner.AttackData.IsBlockingTarget(target)),
        [eTalentCondType.IsAttributeSameAsOwner] = static (in c, in s) =>
            s is { Target: { } target, Owner: { } owner } && c.Is(target.Data.Attribute.Id == owner.Data.Attribute.Id),
    };

    static bool Suffers(in Condition condition, in ConditionSubject subject, CharacterStatus.Type type) =>
        subject.Target is Character target && condition.Is(target.Status.IsValid(type));

    /// <summary>Null where one of them is missing.</summary>
    static bool? IsFriend(in ConditionSubject subject) =>
        subject is { Target: { } target, OwnerData: { } owner } ? owner.ObjectType.IsFriend(target.ObjectType) : null;

    /// <summary>Only enemies have slaves; others may have the same number.</summary>
    static int CountSlaves(BattleObject master)
    {
        int count = 0;
        if (master is not Enemy) return count;

        var enemies = master.Battle.EnemyManager.GetBattleObjects();
        for (int i = 0; i < enemies.Count; i++)
            if (enemies[i].SlaveMasterAppIndex == master.AppIndex && !enemies[i].IsDead) count++;
        return count;
    }

    static int ToInt(string text) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : -1;
}
