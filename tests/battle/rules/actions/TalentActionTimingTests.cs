/*
 * Derives a line of text from the behaviour of each kind of talent and compares it with the same
 * line in Timings. Kinds splits that table into one test case per line, and Describe rebuilds the
 * line from talents that Create makes with artificial rows. DescribeMoments adds the part about
 * events by trying every trigger. Because whole lines are compared, the order of words and the
 * rules for leaving words out are part of the format. Two further tests check that every number
 * leads to a class.
 */
namespace kvo.battle.tests;

/// <summary>
/// The moments at which talents act are part of every recorded battle, so they are listed here: the number of the
/// kind, its class, how many rows of numbers it needs, the event for rows that name none, and the moment at which it
/// acts after each event. "usual" stands for the events after which most talents act at once.
/// </summary>
public class TalentActionTimingTests
{
    /// <summary>
    /// "Attack:BeforeCalcForAttacker" means that a talent whose event is Attack acts at that
    /// moment. The pairs follow the order of the Trigger values, since DescribeMoments writes them
    /// that way; another order would fail the comparison.
    /// </summary>
    const string BuffMoments = "Attack:BeforeCalcForAttacker Block:BeforeCalcForBlocker Sortie:Instant Dead:Instant "
        + "SummonMatchAttribute:Instant";

    /// <summary>
    /// Shared by the direct hits and the direct heal, which act after the damage of an attack
    /// instead of before its calculation.
    /// </summary>
    const string DirectMoments = "Attack:AfterDamageForAttacker Block:AfterDamageForBlocker Evacuate:Instant "
        + "Dead:Instant Lost:Instant EntryPoint:Instant SummonMatchAttribute:Instant";

    /// <summary>
    /// "Passive=Lost" tells that a row with the event Passive is treated as one with Lost, while
    /// "Lost:BeforeLost" gives the moment for that event. So 1080 needs one row, reacts to the loss
    /// of a unit by default and acts just before it. A new kind needs its own line, as the theory
    /// runs only the lines listed. They are split at the line feed alone, so this source has to
    /// keep plain line feeds.
    /// </summary>
    const string Timings = $"""
        1 AddParamBuff 1 usual {BuffMoments}
        501 AddStatusBuff 0 usual {BuffMoments}
        512 AddStun 2 usual {BuffMoments}
        513 AddPetrifaction 1 usual {BuffMoments}
        514 AddSpiderNet 1 usual {BuffMoments}
        515 AddPoison 2 usual {BuffMoments}
        516 AddBlowOff 1 usual {BuffMoments}
        517 AddKnockBack 2 usual {BuffMoments}
        518 AddEntanglement 1 usual {BuffMoments}
        1001 ChangeEvacuateRate 1 Passive:EvacuateCostUp
        1002 DestroyGetCost 1 usual Passive:DestroyForAttacker Attack:DestroyForAttacker
        1003 CostRecoverySpeedChange 2 usual
        1004 Hate 0 usual
        1005 AddCost 1 usual
        1006 ModeChange 0 Manual=EarlyPassive Passive=EarlyPassive usual Dead:Instant EntryPoint:Instant
        1007 LifeLink 1 usual
        1008 AddTalent 1 usual
        1009 DamageUp 1 Manual=Attack Passive=Attack Attack:BeforeCalcForAttacker Block:BeforeCalcForBlocker
        1010 DamageCut 1 Manual=Block Passive=Block Attack:BeforeDamageForAttacker Block:BeforeDamageForBlocker
        1011 DamageDrain 2 Manual=Attack Passive=Attack Attack:AfterDamageForAttacker
        1012 DamageReflection 1 Manual=Block Passive=Block Block:AfterDamageForBlocker
        1013 ChangeSkill 1 usual
        1014 ChangeSpecialSkill 1 usual
        1015 ReSortie 1 Passive=Lost Lost:Lost
        1016 TokenOwner 1 usual
        1017 TokenSummon 1 usual
        1018 RapidFire 2 Passive:AttackStart Attack:AttackStart
        1019 MultiShot 1 Passive:AttackMotionStart Attack:AttackMotionStart
        1020 AdditionalAttack 2 Passive:AttackMotionStart Attack:AttackMotionStart
        1021 PenetrationAttack 1 Passive:AttackStart Attack:AttackStart
        1022 EngagementAttack 1 Passive:AttackEnd Attack:AttackEnd
        1023 ResistWeather 1 Passive=CheckWeather usual CheckWeather:CheckWeather
        1024 DirectAttackRate 3 usual {DirectMoments}
        1025 DirectAttackActual 3 usual {DirectMoments}
        1026 DirectHeal 3 usual {DirectMoments}
        1027 SummonRestrict 1 usual
        1028 CostChange 1 usual
        1029 DropItem 2 usual
        1030 ChangeHitType 2 Manual=Attack Passive=Attack Attack:PreCalcForAttacker
        1031 UnitPlacement 2 usual
        1032 TreatedEvacuate 0 Manual=Dead Passive=Dead Dead:Instant
        1033 DamageField 1 usual
        1034 HealCoreLife 1 usual Evacuate:Instant Dead:Instant Lost:Instant
        1035 ChangePlayerExpRate 1 usual
        1036 ChangeGoldRate 1 usual
        1037 ChangeHideSummonPoint 2 usual
        1038 AddSummonPointEdge 2 usual
        1039 ScrollMapByPoint 2 usual
        1040 ScrollMapByPosition 3 usual
        1041 WaitGame 1 usual
        1042 ZoomMap 2 usual
        1043 CallTalkEvent 1 usual
        1044 SummonPlayer 5 usual
        1045 SummonEnemy 1 usual
        1046 SetShrinkFlag 1 usual
        1047 PopupGameWindow 1 usual
        1048 GetTreasureItem 1 usual
        1049 ScrollMapReturn 1 usual
        1050 ScrollMapByThisPoint 1 usual
        1051 PlayEffectByPosition 3 usual Dead:Instant Lost:Instant
        1052 PlayEffectByPoint 2 usual Dead:Instant Lost:Instant
        1053 PlayCharacterEffect 1 usual Dead:Instant Lost:Instant
        1054 SuddenlyWin 0 usual
        1055 SuddenlyLose 0 usual
        1056 OpenEntryGroup 1 usual
        1057 ChangeEnemyMotion 2 usual
        1058 DrawMissile 2 usual
        1059 Death 0 usual
        1060 AppOmen 2 usual
        1061 ChangeWeather 2 usual
        1062 StartPhase 0 usual
        1063 FinishedParalyze 1 usual
        1064 AttackRateHeal 2 Manual=Attack Passive=Attack Attack:AfterDamageForAttacker
        1065 BlockDownPoint 0 Manual=Block Passive=Block Block:AfterDamageForBlocker
        1066 BlockDownDamage 0 Manual=Block Passive=Block Block:AfterDamageForBlocker
        1067 SetTimeLimitWin 1 usual
        1068 SetTimeLimitLose 1 usual
        1069 SummonSlave 1 usual
        1070 ResurrectionSlave 0 usual
        1071 AddDownData 4 usual
        1072 SetCharacterSpecialAction 1 Manual=EarlyPassive Passive=EarlyPassive usual
        1073 CloseEntryGroup 1 usual
        1074 ChangePlayerMotion 2 usual
        1075 AttackPlayerToEnemy 2 usual
        1076 AttackEnemyToPlayer 2 usual
        1077 PlayerRouteHide 0 usual
        1078 SetEnablePlacementObject 0 usual
        1079 Avoidance 1 Manual=Block Passive=Block Block:PreCalcForBlocker
        1080 ReSortieTimeShortening 1 Passive=Lost Lost:BeforeLost
        1081 SkillWaitTimeShortening 1 usual Dead:Instant Lost:Instant
        1082 ChangeSummonCost 1 Passive=Organize Organize:Instant
        1083 ChangeMatchAttributeBuff 1 Passive=SummonMatchAttribute SummonMatchAttribute:MatchAttribute
        1084 TokenStockIncrease 1 usual
        1085 TokenStockRecovery 1 usual
        1086 Critical 1 Passive:AttackMotionStart Attack:AttackMotionStart
        1087 ChangeUnitLookAt 1 usual Organize:Instant
        1088 PlayAttack 2 Passive:Instant Summon:Instant EarlyPassive:Instant
        1089 Immortal 2 usual
        1090 Revival 1 Passive:DeadlyForBlocker Summon:DeadlyForBlocker Sortie:DeadlyForBlocker
        1091 OpenHelpWindow 1 usual
        1092 AddBarrier 2 usual
        1093 TutorialButtonCoverEnable 1 usual
        1094 TutorialButtonCoverDisable 0 usual
        1095 AddStandbyPlayer 1 usual
        1096 CostNaturalRecoverySwitch 0 usual
        1097 MoveFlyBan 0 usual
        1098 SortieExemption 0 Passive=Organize Organize:Instant
        1099 AddBom 1 usual
        1100 RemoveBom 0 usual
        1101 DirectAttackPower 3 usual {DirectMoments}
        1102 ChangeAttackMotion 1 Passive:AttackMotionStart Attack:AttackMotionStart
        1103 MovableSkill 0 usual
        1104 AttackLockOnTarget 0 Passive:AttackStart Attack:AttackStart
        1105 ChangeHP 1 usual Attack:AttackEnd
        1106 ActingInvincible 0 usual
        """;

    /// <summary>
    /// The 14 events behind the word "usual". Adding or removing one changes the lines that
    /// Describe builds, and with them the table above.
    /// </summary>
    static readonly Trigger[] Usual =
    [
        Trigger.Passive, Trigger.Summon, Trigger.Result, Trigger.SkillStart, Trigger.SkillFinish, Trigger.PointLanding,
        Trigger.PointJustLand,
        Trigger.PointFirstJustLand, Trigger.GetTreasure, Trigger.BattleEvent, Trigger.EarlyPassive,
        Trigger.EvacuateSlaveNoDestroy,
        Trigger.EvacuateSlaveDestroy, Trigger.PlayAttack,
    ];

    public static TheoryData<string> Kinds => [.. Timings.Split('\n')];

    [Theory, MemberData(nameof(Kinds))]
    public void Every_talent_keeps_the_moment_at_which_it_acts_in_recorded_battles(string expected)
    {
        // Only the number and the count of rows are taken from the line as input. The name and
        // everything after the count are results that the comparison checks.
        string[] words = expected.Split(' ');
        Assert.Equal(expected, Describe(int.Parse(words[0]), rows: int.Parse(words[2])));
    }

    [Fact]
    public void Every_kind_of_talent_has_a_class()
    {
        // Both bounds are excluded: the numbers up to the first one are buffs, and Max is the
        // first number without a class. A kind added to the enum fails here until TalentActions
        // knows it.
        var kinds = Enum.GetValues<TalentDefine.Type>()
            .Where(static type => type is > TalentDefine.Type.BuffTypeSeparateNum and < TalentDefine.Type.Max);
        Assert.All(kinds, static type => Assert.NotNull(TalentActions.GetTalentAction((int)type)));
        Assert.Null(TalentActions.GetTalentAction((int)TalentDefine.Type.Max));
    }

    /// <summary>
    /// Two classes share this range, with the border between 500 and 501. Negative numbers and 0
    /// get the class of number 1, and unnamed ones such as 519 the class of 501.
    /// </summary>
    [Theory, InlineData(-5, 1), InlineData(0, 1), InlineData(500, 1), InlineData(519, 501), InlineData(1000, 501)]
    public void Numbers_up_to_1000_are_buffs_whether_they_have_a_name_or_not(int type, int sameAs) =>
        Assert.IsType(TalentActions.GetTalentAction(sameAs)!.GetType(), TalentActions.GetTalentAction(type));

    static string Describe(int id, int rows)
    {
        // With one row fewer than stated the talent must have no trigger, which proves that the
        // count is the smallest that works. Kinds that need no rows have nothing to leave out.
        if (rows > 0) Assert.Equal(Trigger.None, Create(id, rows - 1, Trigger.BattleEvent).TriggerTiming);

        // The class name without its common beginning, so TalentActionAddCost is listed as
        // AddCost.
        string name = Create(id, rows, Trigger.None).GetType().Name["TalentAction".Length..];
        // Rows with Manual or Passive normally end up as Passive, and then nothing is written.
        // Only a deviation gets a word, such as "Manual=Attack" for 1009. If the stated count of
        // rows were too small, the trigger None would appear here and the line would differ.
        var manual = Create(id, rows, Trigger.Manual).TriggerTiming;
        var passive = Create(id, rows, Trigger.Passive).TriggerTiming;
        List<string> words = [$"{id} {name} {rows}"];
        if (manual != Trigger.Passive) words.Add($"Manual={manual}");
        if (passive != Trigger.Passive) words.Add($"Passive={passive}");
        return string.Join(' ', words.Concat(DescribeMoments(id, rows)));
    }

    static IEnumerable<string> DescribeMoments(int id, int rows)
    {
        Dictionary<Trigger, Activate> moments = [];
        // An event is kept only if the action does not replace it. For 1015 a row with Passive
        // becomes Lost, so Passive gets no entry and only Lost:Lost is listed.
        foreach (var trigger in Enum.GetValues<Trigger>())
            if (Create(id, rows, trigger) is { } action && action.TriggerTiming == trigger)
                moments[trigger] = action.ActivateTiming;

        // At least 13 of the 14 events must act at once, so one exception is allowed. For 1006
        // Passive is missing, because it turns into EarlyPassive, and the kind still counts as
        // usual.
        bool isUsual =
            Usual.Count(trigger => moments.GetValueOrDefault(trigger) == Activate.Instant) >= Usual.Length - 1;
        if (isUsual) yield return "usual";
        // Leaves out what the reader can expect: Instant for the usual events of a usual kind, and
        // None for everything else. For 1002 Passive is written because it differs from Instant,
        // and Attack because it is not among the usual events. For 1088, which is not usual, even
        // Instant is written.
        foreach (var (trigger, moment) in moments)
            if (moment != (isUsual && Usual.Contains(trigger) ? Activate.Instant : Activate.None))
                yield return $"{trigger}:{moment}";
    }

    static TalentAction Create(int id, int rows, Trigger trigger)
    {
        var row = new cAbilityTalent { talentId = id, timing = (int)trigger };
        // Only the number of rows matters here, so each holds a single 0.
        for (int i = 0; i < rows; i++) row.AddParam([0]);
        return new Talent(row, 0).Action!;
    }
}
