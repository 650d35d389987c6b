/*
 * Checks the master data of the sample game in two ways: its talents must be able to take effect,
 * and the texts of its skills must stay short. For the first, RowsOf brings tables of different
 * row types into one form, pairs of an owner's id and its talents. IsOfRecord and ComesToAct then
 * pass the talents that have a use, and whatever remains is reported. ComesToAct judges by the
 * pair of trigger and moment that the talent's action derives from its row.
 */
using System.Text.RegularExpressions;
using static kvo.database.MasterDataTables;

namespace kvo.battle.tests;

public class SampleTalentTests
{
    [Theory]
    [InlineData(FILE_NAME_ABILITY_DATA), InlineData(FILE_NAME_ABILITY_EXTRA_DATA),
        InlineData(FILE_NAME_ABILITY_PRAY_DATA), InlineData(FILE_NAME_ABILITY_ATTACH_DATA)]
    [InlineData(FILE_NAME_SPECIAL_ABILITY_DATA), InlineData(FILE_NAME_SUMMON_POINT_DATA),
        InlineData(FILE_NAME_BATTLE_EVENT), InlineData(FILE_NAME_SKILL_DATA)]
    public void Every_talent_of_the_sample_game_can_act(string table)
    {
        // A talent is idle only when both tests reject it; one without an action is rejected by
        // ComesToAct as well.
        var idle = RowsOf(SampleGame.Find($"MasterData/Data/{table}")!)
            .SelectMany(static owner => owner.Talents
                .Where(static talent => !IsOfRecord(talent) && !ComesToAct(talent))
                .Select(talent => $"{owner.Id}: {talent.talentId} at {(Trigger)talent.timing}"));
        // Comparing with an empty list, not testing a count, makes a failure print the idle
        // talents.
        Assert.Equal([], idle.ToArray());
    }

    /// <summary>A text like "1.733333 seconds" would be hard to read.</summary>
    [Fact]
    public void The_texts_of_skills_contain_at_most_one_decimal()
    {
        const int Levels = 5;
        var owner = SampleGame.Tables.CreatePlayerData(
            new cBattleMemberData { cardId = 1, level = 1, exSkillLevel = 1 })!;
        var texts =
            from row in SampleGame.Table<cSkillDataTable>(FILE_NAME_SKILL_DATA).table
            from level in Enumerable.Range(1, Levels)
            select TextOf(new Skill(row, owner), level);
        // "1.5" passes, while "1.75" matches the pattern.
        Assert.DoesNotContain(texts, static text => Regex.IsMatch(text, @"\d\.\d\d"));

        // GetText is given no level, so EmulateSkill has to set it first.
        string TextOf(Skill skill, int level)
        {
            skill.EmulateSkill(level);
            return skill.GetText(owner.RarityData);
        }
    }

    /// <summary>Whether some event of the battle lets the talent act.</summary>
    static bool ComesToAct(cAbilityTalent row) =>
        new Talent(row, 0).Action is { } action && (action.TriggerTiming, action.ActivateTiming) switch
        {
            (Trigger.None, _) or (_, Activate.None) => false,
            (_, Activate.Instant) => true,
            (Trigger.Passive, var moment) => moment
                is Activate.AttackMotionStart or Activate.AttackStart or Activate.AttackEnd
                    or Activate.DeadlyForBlocker or Activate.EvacuateCostUp,
            (Trigger.Attack, Activate.AttackMotionStart) => false,
            _ => true,
        };

    /// <summary>Whether the talent changes values before the battle begins.</summary>
    static bool IsOfRecord(cAbilityTalent talent) =>
        talent is { talentId: <= (int)eBuffType.ParamBuffMax, timing: (int)Trigger.Status or (int)Trigger.Organize };

    /// <summary>
    /// A table type without an arm throws, so a file added to the theory with other rows fails
    /// instead of passing unchecked.
    /// </summary>
    static IEnumerable<(int Id, IEnumerable<cAbilityTalent> Talents)> RowsOf(object table) => table switch
    {
        cAbilityDataTable abilities =>
            abilities.table.Select(static row => (row.id, (IEnumerable<cAbilityTalent>)row.talentList)),
        cAttachAbilityDataTable abilities =>
            abilities.table.Select(static row => (row.id, (IEnumerable<cAbilityTalent>)row.talentList)),
        cSkillDataTable skills =>
            skills.table.Select(static row => (row.id, (IEnumerable<cAbilityTalent>)row.talentList)),
        _ => throw new NotSupportedException($"{table}"),
    };
}
