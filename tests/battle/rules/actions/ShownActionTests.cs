/*
 * Lets single talents act in a small battle and compares what reaches a recording stage. SlowStage
 * keeps presentations, which take time to show, in Asked, and writes plain reports as texts into
 * Told. Most tests go through Hold, which wraps the numbers into rows and passes an option that
 * names summon point 1. The constructor builds the field anew for each test case, so both lists
 * start empty.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

/// <summary>What talents ask the stage to show, and what they report to it.</summary>
public class ShownActionTests
{
    /// <summary>Remembers all reports and requests. Everything that it shows takes some time.</summary>
    sealed class SlowStage : IBattleStage
    {
        sealed class Shown : IShown
        {
            /// <summary>
            /// The first five looks at IsOver answer false and the sixth true, because each look
            /// counts down. A battle that waited in game time for the end would therefore show a
            /// larger GameTime.
            /// </summary>
            int m_looks = 5;
            public bool IsOver => m_looks-- <= 0;
        }

        public List<Presentation> Asked { get; } = [];
        public List<string> Told { get; } = [];

        public void Effect(int effectId, FieldObject? on, Vector2 place, BattleObject? by) =>
            Told.Add($"effect {effectId} at {place.X} {place.Y}");
        public void CharacterEffect(Character on, int effectId, int offsetType, bool follows) =>
            Told.Add($"effect {effectId} {offsetType} {follows}");
        public void AllowZoom(bool isAllowed) => Told.Add($"zoom {isAllowed}");
        public void CoverButtons(int? coverId) => Told.Add($"cover {coverId}");
        public void Treasure(SummonPoint point, string category, string itemName, int rewardNumber) =>
            Told.Add($"treasure {point.Id} {category}{itemName}{rewardNumber}");
        public void Text(BattleObject on, int messageId, int value) => Told.Add($"text {messageId} {value}");

        public IShown? Show(Presentation what)
        {
            Asked.Add(what);
            return new Shown();
        }
    }

    readonly SlowStage m_stage = new();
    readonly TestField m_field;
    readonly Player m_unit;

    /// <summary>Its only effect has another number in the table than in the talents that name it.</summary>
    static readonly BattleTables Tables = new(
        static name => name == MasterDataTables.FILE_NAME_EFFECT
            ? new cEffectDataTable { table = [new() { id = 7, effectId = 101, effect = "ef_10012" }] }
            : SampleGame.Find($"MasterData/Data/{name}"),
        static _ => []);

    /// <summary>
    /// The unit stands on point 1 at (3, 1), and the first position given for the enemy is (1, 0).
    /// The places in the expected texts repeat these numbers, so they have to change together.
    /// </summary>
    public ShownActionTests()
    {
        m_field = new(m_stage, tables: Tables);
        m_field.Battle.MapManager.CreateObjectData();
        m_unit = m_field.Unit(m_field.Point(1, 3, 1));
        m_field.Enemy([new(new(1, 0)), new(new(9, 0))]);
        m_field.Battle.Loop.ChangePhase(eGamePhase.Start);
    }

    /// <summary>
    /// The rows hold whole numbers, so speeds and positions come in hundredths: 50 becomes 0.5, and
    /// 200 and -100 become (2, -1). ScrollMapByPoint finds (3, 1) through the 1 in its row,
    /// ScrollMapByThisPoint through the point in the option that Hold sets.
    /// </summary>
    public static TheoryData<Presentation, Type, int[]> Shown => new()
    {
        { new WaitPresentation(30), Type.WaitGame, [30] },
        { new ZoomPresentation(1.5f, 2), Type.ZoomMap, [3, 2] },
        { new TalkPresentation(4), Type.CallTalkEvent, [4] },
        { new PopupPresentation(5), Type.PopupGameWindow, [5] },
        { new HelpPresentation(6), Type.OpenHelpWindow, [6] },
        { new StartPresentation(), Type.StartPhase, [] },
        { new ScrollPresentation(new(3, 1), 0.5f), Type.ScrollMapByPoint, [1, 50] },
        { new ScrollPresentation(new(3, 1), 0.5f), Type.ScrollMapByThisPoint, [50] },
        { new ScrollPresentation(new(2, -1), 0), Type.ScrollMapByPosition, [200, -100, 0] },
        { new ScrollPresentation(null, 0.2f), Type.ScrollMapReturn, [20] },
    };

    [Theory, MemberData(nameof(Shown))]
    public void Something_that_the_battle_shows_takes_one_step_however_long_it_is_shown(
        Presentation expected, Type type, int[] rows)
    {
        // Read before the talent acts, since the check below is about the difference.
        int time = m_field.Battle.GameTime;
        Hold(type, rows);
        // The expected presentation is another object than the one asked for, so this needs
        // presentations that compare by value.
        Assert.Equal([expected], m_stage.Asked);
        Assert.Equal(time + 1, m_field.Battle.GameTime);
    }

    /// <summary>
    /// Talents name the effect by its effectId 101, but the stage hears the row's id 7. Positions
    /// are hundredths here too: 50 and 200 are reported as 0.5 2. "cover " ends in a blank because
    /// a null id prints as nothing.
    /// </summary>
    [Theory]
    [InlineData("effect 7 at 3 1", Type.PlayEffectByPoint, 1, 101)]
    [InlineData("effect 7 at 0.5 2", Type.PlayEffectByPosition, 50, 200, 101)]
    [InlineData("effect 7 1 False", Type.PlayEffectByCharacter, 101)]
    [InlineData("effect 7 2 True", Type.PlayEffectByCharacter, 101, 2, 1)]
    [InlineData("text 559 4", Type.AddCost, 4)]
    [InlineData("zoom False", Type.SetShrinkFlag, 0)]
    [InlineData("cover 2", Type.TutorialButtonCoverEnable, 2)]
    [InlineData("cover ", Type.TutorialButtonCoverDisable)]
    [InlineData("treasure 1 7", Type.GetTreasureItem, 7)]
    public void The_stage_is_told_what_to_show(string expected, Type type, params int[] rows)
    {
        Hold(type, rows);
        Assert.Equal([expected], m_stage.Told);
    }

    [Fact]
    public void Points_for_units_may_come_with_an_effect()
    {
        // The second row is optional and belongs to the effect: 4 is the number in the text, 7 the
        // effect.
        Hold(Type.AddCost, [4, 7]);
        Assert.Equal(["text 559 4", "effect 7 at 3 1"], m_stage.Told);
    }

    [Fact]
    public void A_buff_may_come_with_an_effect()
    {
        // The effect number stands in the fourth row here, and the buff needs steps of the battle
        // before the stage hears of it.
        TestTalent.Create((int)eBuffType.PowerRatePlus, Range.Owner, [50], [10], [0], [101]).Act(m_unit.Call());
        m_field.Steps(2);
        Assert.Equal(["effect 7 at 3 1"], m_stage.Told);
    }

    [Fact]
    public void A_fighter_killed_by_the_quest_shows_the_effect_of_its_death()
    {
        // The place 1 0 is the enemy's first position, not the unit's 3 1.
        Hold(Type.Death, []);
        Assert.Equal(["effect 7 at 1 0"], m_stage.Told);
    }

    /// <summary>
    /// Each number becomes a row of its own, so [4, 7] turns into the rows [4] and [7].
    /// </summary>
    void Hold(Type type, int[] rows)
    {
        var option = new TalentOption();
        option.Set(TalentOption.ValueType.SummonPoint, 1);
        m_field.Hold(
            TestTalent.Create(type, Range.Owner, [.. rows.Select(static number => new[] { number })]),
            m_unit.Call(option: option));
    }
}
