/*
 * Checks the rules for bringing units onto circles: which kinds fit together, what a sealed or
 * hidden circle does, and what a unit costs, refunds and says. The tests put a unit on the field
 * in two ways. TestField.Unit adds it to the PlayerManager directly and costs nothing, while
 * PlayerManager.Summon takes an entry of the standby list by its index and pays points and a
 * sortie. A new TestField starts with 100 points and 10 sorties, and time passes just by calls of
 * Steps.
 */
namespace kvo.battle.tests;

public class SummonTests
{
    readonly TestField m_field = new();

    /// <summary>
    /// All fits Near and Far from either side, but it isn't a wildcard for the rest: a circle of
    /// kind All refuses a unit of kind None, and a Warp circle refuses even a unit of kind All.
    /// </summary>
    [Theory]
    [InlineData(eSummonPointType.Near, eSummonPointType.Near, true)]
    [InlineData(eSummonPointType.Near, eSummonPointType.Far, false)]
    [InlineData(eSummonPointType.Near, eSummonPointType.All, true)]
    [InlineData(eSummonPointType.Far, eSummonPointType.Near, false)]
    [InlineData(eSummonPointType.All, eSummonPointType.Far, true)]
    [InlineData(eSummonPointType.All, eSummonPointType.None, false)]
    [InlineData(eSummonPointType.Warp, eSummonPointType.All, false)]
    public void A_circle_takes_only_units_of_its_kind(eSummonPointType circle, eSummonPointType unit, bool takes) =>
        Assert.Equal(takes, m_field.Point(1, 0, 0, circle).CanSummon(TestField.Record(summonType: unit)));

    [Fact]
    public void A_sealed_circle_takes_no_new_units_but_opens_for_one_that_walks_there()
    {
        var record = TestField.Record();
        var start = m_field.Point(1, 0, 0, eSummonPointType.All, 2);
        // The edges name the other circle's id in both directions, 1 to 2 and 2 to 1, which gives
        // the unit a way to walk.
        var sealedPoint = m_field.Point(2, 1, 0, eSummonPointType.All, 1);
        sealedPoint.IsSealed = true;
        Assert.Equal((false, true), (sealedPoint.CanSummon(record), sealedPoint.CanMove(record)));

        var unit = m_field.Unit(start, record);
        Assert.True(m_field.Battle.SummonPointManager.Movement.Move(unit, sealedPoint, isFly: false));
        // The seal outlasts the order to move: after 10 steps it is still there, and it is gone
        // when the unit has had 110 steps for its way.
        m_field.Steps(10);
        Assert.True(sealedPoint.IsSealed);
        m_field.Steps(100);
        Assert.False(sealedPoint.IsSealed);
    }

    [Fact]
    public void A_unit_leaves_when_its_circle_disappears()
    {
        var point = m_field.Point(1, 0, 0);
        var unit = m_field.Unit(point);
        point.SetHide(true);
        // Hiding takes effect on the unit in the next step, which frees the circle and marks the
        // unit for removal.
        m_field.Steps(1);
        Assert.Equal((false, true), (point.IsSummoned, unit.IsDeleteStandby));
        Assert.False(point.CanMove(unit.Data));
    }

    [Theory]
    [InlineData(10, 1, true)] // exactly the price
    [InlineData(9, 1, false)]
    [InlineData(10, 0, false)]
    public void Sending_a_unit_costs_its_price_and_a_sortie_or_fails_without_any_cost(
        int points, int sorties, bool isSent)
    {
        var battle = m_field.Battle;
        // Takes away the surplus over the wanted points, for example 100 - 10 = 90, so that 10 are
        // left.
        battle.SortieCostManager.MinusPoint(battle.SortieCostManager.Point - points);
        battle.SetSortieCount(sorties);
        battle.PlayerManager.AddStandbyPlayer(TestField.Record(cost: 10));
        var point = m_field.Point(1, 1, 2);

        // IsReady must foretell the result of Summon, so it is asked before the points are spent.
        Assert.Equal(isSent, battle.PlayerManager.GetStanbyData(0, false)!.IsReady());
        Assert.Equal(isSent, battle.PlayerManager.Summon(0, point, new(9, 9), isAddBattleMember: false));
        // A refused unit leaves both accounts as they were: with 9 points and 1 sortie there are
        // still 9 and 1 afterwards.
        Assert.Equal((isSent ? 0 : points, isSent ? 0 : sorties), (battle.SortieCostManager.Point, battle.SortieCount));
        Assert.Equal(isSent, point.IsSummoned);
        // The unit stands at its circle, (1, 2), and not at the (9, 9) that was handed to Summon.
        if (isSent) Assert.Equal(new(1, 2), point.GetSummonCharacter()!.GetPosition());
    }

    [Fact]
    public void A_unit_needs_a_free_circle()
    {
        var players = m_field.Battle.PlayerManager;
        var point = m_field.Point(1, 0, 0);
        m_field.Unit(point);
        players.AddStandbyPlayer(TestField.Record());

        // An occupied circle, no circle, and an index beyond the one standby entry are refused
        // with false instead of an exception.
        Assert.False(players.Summon(0, point, default, isAddBattleMember: false));
        Assert.False(players.Summon(0, null, default, isAddBattleMember: false));
        Assert.False(players.Summon(5, m_field.Point(2, 1, 0), default, isAddBattleMember: false));
        Assert.Equal(
            (100, 10, 1),
            (m_field.Battle.SortieCostManager.Point, m_field.Battle.SortieCount, players.GetBattleObjects().Count));
    }

    /// <summary>
    /// Half of an odd price is rounded down: 7 gives 3.
    /// </summary>
    [Theory]
    [InlineData(7, 3)]
    [InlineData(10, 5)]
    public void Calling_a_unit_back_returns_half_of_its_price(int cost, int refund) =>
        Assert.Equal(refund, m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(cost: cost)).GetEvacuateCost());

    [Fact]
    public void Units_speak_when_they_are_sent_but_tokens_do_not()
    {
        var stage = new Listener();
        var field = new TestField(stage);
        var players = field.Battle.PlayerManager;
        var unit = TestField.Record();
        players.AddStandbyPlayer(unit);
        players.AddStandbyPlayer(SampleGame.Tables.CreateTokenData(101, unit)!);

        Assert.True(players.Summon(0, field.Point(1, 0, 0), default, isAddBattleMember: false));
        // The token is still at index 1 after the unit was sent, so sending doesn't move later
        // entries up.
        Assert.True(players.Summon(1, field.Point(2, 1, 0), default, isAddBattleMember: false));
        Assert.Equal([unit], stage.Heard);
    }

    sealed class Listener : IBattleStage
    {
        public List<CharacterDataBase> Heard { get; } = [];

        /// <summary>
        /// Keeps the record of the speaker in the order of the calls, so a token that spoke would
        /// show up as a second entry.
        /// </summary>
        public void Voice(BattleObject by, int voiceType) => Heard.Add(by.Data);
    }
}
