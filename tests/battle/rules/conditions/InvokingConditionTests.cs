/*
 * Checks how rows of conditions are compared, negated, grouped and combined, mostly without any
 * fighter. Row builds a single table row and Holds tests a set of rows against one shared battle
 * with quest 12, category 3 and map type 2. Tests that start a time limit or claim an exclusive
 * group create a battle of their own, because the shared one must stay unchanged for the other
 * cases.
 */
using Kind = kvo.database.eTalentCondType;

namespace kvo.battle.tests;

public class InvokingConditionTests
{
    /// <summary>
    /// Static, so all cases see the same battle; the numbers in the tables below refer to its quest
    /// data.
    /// </summary>
    static readonly GameSystem Battle = new(
        new(SampleGame.Tables, new cQuestData { id = 12, category = 3, mapType = 2 }, TestStage.Files(), [],
            Seed: 1)
        {
            PlaysScenario = true,
        }, new NullStage());

    /// <summary>
    /// The quest's 12 stands on the left: "&lt;" with 12 and 13 holds since 12 &lt; 13, and "%"
    /// with 5 and 6 since 6 divides 12. A zero divides nothing and does no harm. The option for not
    /// inverts the final result, so 5 and 12 together fail. An empty list matches nothing.
    /// </summary>
    [Theory]
    [InlineData("", new[] { 12 }, true)]
    [InlineData("", new[] { 5, 12 }, true)]
    [InlineData("", new[] { 5 }, false)]
    [InlineData("!", new[] { 5 }, true)]
    [InlineData("!", new[] { 5, 12 }, false)]
    [InlineData(">", new[] { 12 }, false)]
    [InlineData(">=", new[] { 12 }, true)]
    [InlineData("<", new[] { 12 }, false)]
    [InlineData("<", new[] { 12, 13 }, true)] // One of them is enough.
    [InlineData("<=", new[] { 12 }, true)]
    [InlineData("! <=", new[] { 12 }, false)]
    [InlineData("%", new[] { 5, 6 }, true)]
    [InlineData("%", new[] { 0, 5 }, false)]
    [InlineData("", new int[0], false)]
    [InlineData("!", new int[0], true)]
    public void A_condition_holds_for_any_of_its_numbers_compared_as_its_options_say(
        string options, int[] numbers, bool holds) =>
        Assert.Equal(holds, Holds(Row(Kind.QuestId, options, numbers)));

    /// <summary>
    /// Without a number the row is read as if it had a 1.
    /// </summary>
    [Theory]
    [InlineData("", new int[0], true)]
    [InlineData("", new[] { 1 }, true)]
    [InlineData("", new[] { 0 }, false)]
    [InlineData("!", new[] { 1 }, false)]
    [InlineData("!", new[] { 0 }, true)]
    public void A_zero_or_the_option_for_not_inverts_a_condition(string options, int[] numbers, bool holds) =>
        Assert.Equal(holds, Holds(Row(Kind.IsScenarioPlay, options, numbers)));

    /// <summary>
    /// Rows with the same number after "|" form a group in which one match is enough, and 0 is a
    /// group like the others. Rows without it must each hold, and no rows at all hold too. "9 |2"
    /// fails since it is alone in its group.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(true, "3 |1", "9 |1")]
    [InlineData(true, "9 |1", "3 |1", "3")]
    [InlineData(false, "3 |1", "9 |2")]
    [InlineData(false, "9 |1", "9 |1")]
    [InlineData(false, "3", "9")]
    [InlineData(true, "3 |0", "9 |0", "3 |7", "9 |7", "3", "3")]
    [InlineData(false, "3 |0", "9 |0", "3 |7", "9 |7", "3", "9")]
    public void All_conditions_must_hold_but_only_one_of_each_group(bool holds, params string[] lines)
    {
        // 3 is the quest's category.
        var rows = lines.Select(static line => line.Split(' '))
            .Select(static parts => Row(Kind.QuestCategory, parts.ElementAtOrDefault(1) ?? "", int.Parse(parts[0])));
        Assert.Equal(holds, Holds([.. rows]));
    }

    /// <summary>
    /// Limit, GiveTalent and SkillTalent hold here without testing the battle's state. An unknown
    /// kind is false, and so is one about a fighter when there is none: the 0 of IsFly doesn't
    /// invert that.
    /// </summary>
    [Theory]
    [InlineData(Kind.MapType, 2, true)]
    [InlineData(Kind.IsTutorial, 1, false)]
    [InlineData(Kind.IsNotCleared, 1, true)]
    [InlineData(Kind.TimeLimit, 40, false)]
    [InlineData(Kind.GiveTalent, 1, true)]
    [InlineData(Kind.SkillTalent, 1, true)]
    [InlineData(Kind.Limit, 0, true)]
    [InlineData(Kind.IsBattleCharacterEnable, 1, false)]
    [InlineData((Kind)777, 0, false)]
    [InlineData(Kind.IsFly, 0, false)] // Nobody is being asked about.
    [InlineData(Kind.HpRate, 100, false)]
    public void Conditions_about_the_battle_need_no_fighter(Kind kind, int number, bool holds) =>
        Assert.Equal(holds, Holds(Row(kind, "", number)));

    [Fact]
    public void The_condition_of_a_time_limit_holds_only_while_the_limit_runs()
    {
        var battle = new TestField().Battle;
        var condition = new InvokingCondition([Row(Kind.TimeLimit, "<=", 40)]);
        Assert.False(condition.Test(battle, null, null));

        // Setting the limit isn't enough: the condition stays false until the first Action, which
        // also brings 41 down to the 40 that is compared.
        battle.TimeLimit.SetData(41, bringsVictory: false, static () => { });
        Assert.False(condition.Test(battle, null, null));
        battle.TimeLimit.Action();
        Assert.True(condition.Test(battle, null, null));
    }

    [Fact]
    public void Only_the_first_of_several_exclusive_conditions_holds_and_a_mere_test_claims_nothing()
    {
        var battle = new TestField().Battle;
        InvokingCondition first = new([Row(Kind.Exclusive, "", 3, 1)]), rival = new([Row(Kind.Exclusive, "", 3, 2)]);
        var unfulfilled = new InvokingCondition([Row(Kind.Exclusive, "", 4, 1), Row(Kind.IsTutorial, "", 1)]);

        // Must come before Check: if Test claimed the group, the next line would fail.
        Assert.True(first.Test(battle, null, null));
        Assert.True(first.Check(battle, null, null));
        // The claim made by the line above now shuts out the same row, whereas the rival with 2 in
        // the same group still passes.
        Assert.False(first.Check(battle, null, null));
        Assert.True(rival.Check(battle, null, null));
        // The exclusive row alone would hold, but the tutorial row doesn't. A claim is made only
        // if all rows hold, so group 4 is never created.
        Assert.False(unfulfilled.Check(battle, null, null));
        Assert.Null(battle.Exclusives.GetGroup(4));
    }

    [Fact]
    public void Settings_come_from_the_first_row_that_has_them()
    {
        // The first Limit row has no number and is passed over; the 2 then counts and the 5 is
        // ignored. IsOwner with 0 asks for somebody else, so it counts as a guest condition and
        // not as an owner condition.
        var condition =
            new InvokingCondition(
                [Row(Kind.Limit, ""), Row(Kind.Limit, "", 2), Row(Kind.Limit, "", 5), Row(Kind.IsOwner, "", 0)]);
        Assert.False(condition.IsLimitReached(1));
        Assert.True(condition.IsLimitReached(2));
        Assert.True(condition.HasGuestCondition);
        Assert.False(condition.HasOwnerCondition);
        // A limit of 0 means no limit.
        Assert.False(new InvokingCondition([Row(Kind.Limit, "", 0)]).IsLimitReached(100));
    }

    /// <summary>
    /// Options are separated by spaces. Removing empty entries turns "" into no options at all
    /// instead of one empty option. FighterConditionTests builds its rows here too.
    /// </summary>
    internal static cAbilityTrigger Row(Kind kind, string options, params int[] numbers) =>
        cAbilityTrigger.Create(
            (int)kind, numbers, options.Split(' ', StringSplitOptions.RemoveEmptyEntries),
            (int)eConditionTarget.Default, null);

    static bool Holds(params cAbilityTrigger[] rows) => new InvokingCondition(rows).Test(Battle, null, null);
}
