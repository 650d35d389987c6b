/*
 * Checks talents that change who can be sent into battle: tokens, added units, waiting times and
 * bans. Each test lets the hero on the field use talents and then reads the standby list of the
 * player manager, either through Waiting or directly. The talents build on each other within a
 * test, so the order of the calls matters: a token has to be given before its stock can grow, and
 * a unit has to wait before its wait can be set.
 */
using Range = kvo.database.TalentDefine.RangeType;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class SummonActionTests
{
    const int FoxToken = 101, Lamplighter = 201, Hero = 1;

    readonly TestField m_field = new();
    readonly Player m_owner;

    public SummonActionTests() =>
        m_owner = m_field.Unit(m_field.Point(1, 0, 0), SampleGame.Tables.CreatePlayerData(Hero));

    /// <summary>
    /// Built anew at each access, so it shows the list after the latest talent.
    /// </summary>
    PlayerData[] Waiting =>
        [.. m_field.Battle.PlayerManager.StandbyPlayerController.StandbyDataList.Select(
            static waiting => waiting.Data)];

    [Fact]
    public void A_talent_gives_a_unit_its_token_and_refills_the_stock_of_it()
    {
        var give = TestTalent.Create(Type.TokenOwner, Range.Owner, [FoxToken]);
        give.Act(m_owner.Call());
        var token = Assert.IsType<TokenData>(Assert.Single(Waiting));

        TestTalent.Create(Type.TokenStockIncrease, Range.Owner, [2]).Act(m_owner.Call());
        // The token came with a stock of 1, and 2 more make 3.
        Assert.Equal(3, token.Stock);
        token.ReduceAndCheckExhaustTheStock();
        TestTalent.Create(Type.TokenStockRecovery, Range.Owner, [5]).Act(m_owner.Call());
        // Recovery stops at the raised limit: 5 more after one use still give 3.
        Assert.Equal(3, token.Stock);

        give.Act(m_owner.Call());
        // Giving the same token again adds no second entry and keeps the object.
        Assert.Same(token, Assert.Single(Waiting));
    }

    [Fact]
    public void Talents_can_add_units_and_support_units_to_the_team()
    {
        TestTalent.Create(Type.AddStandbyPlayer, Range.Owner, [Hero]).Act(m_owner.Call());
        TestTalent.Create(Type.AddBom, Range.Owner, [Lamplighter]).Act(m_owner.Call());
        Assert.Equal([Hero, Lamplighter], Waiting.Select(static unit => unit.Id));

        TestTalent.Create(Type.RemoveBom, Range.Owner).Act(m_owner.Call());
        // RemoveBom takes only the support unit away and leaves the normal unit.
        Assert.Equal(Hero, Assert.Single(Waiting).Id);
    }

    [Theory, InlineData(0, 0, 300), InlineData(20, 50, 150), InlineData(100, 0, 0)]
    public void Only_the_strongest_talent_shortens_the_wait_until_a_unit_can_be_sent_again(
        int first, int second, int expected)
    {
        // ReSortie sets the wait of an entry in the standby list, so the unit's data must be there
        // first.
        m_field.Battle.PlayerManager.AddStandbyPlayer(m_owner.PlayerData);
        // One option goes to all three calls, which is how ReSortie learns of the shortening. With
        // 20 and 50 percent only the 50 counts: 300 becomes 150, not 90 as with their sum or 120
        // as with one after the other.
        var option = new TalentOption();
        option.Set(TalentOption.ValueType.TimeShortening, 0);
        foreach (int percent in (int[])[first, second])
            TestTalent.Create(Type.ReSortieTimeShortening, Range.Owner, [percent]).Act(m_owner.Call(option: option));

        TestTalent.Create(Type.ReSortie, Range.Owner, [300]).Act(m_owner.Call(option: option));
        Assert.Equal(expected, m_field.Battle.PlayerManager.StandbyPlayerController.StandbyDataList[0].StandbyCount);
    }

    [Fact]
    public void A_talent_can_forbid_sending_units_of_an_attribute()
    {
        var units = m_field.Battle.PlayerManager;
        units.AddStandbyPlayer(m_owner.PlayerData);
        // Enough points and a finished wait remove the other obstacles, so that from here on only
        // a ban can make IsReady false.
        m_field.Battle.SortieCostManager.PlusPoint(1000);
        units.StandbyPlayerController.StandbyDataList[0].StandbyCount = 0;
        Assert.True(units.StandbyPlayerController.StandbyDataList[0].IsReady());

        // The unit does not have attribute 99, so this ban must leave it ready.
        Restriction(attribute: 99, "|1").Act(m_owner.Call());
        Assert.True(units.StandbyPlayerController.StandbyDataList[0].IsReady());
        Restriction(m_owner.PlayerData.Attribute.Id, "|1").Act(m_owner.Call());
        Assert.False(units.StandbyPlayerController.StandbyDataList[0].IsReady());

        // Repeated use without the option must leave the unit banned.
        var often = Restriction(m_owner.PlayerData.Attribute.Id);
        for (int i = 0; i < 100; i++) often.Act(m_owner.Call());
        Assert.False(units.StandbyPlayerController.StandbyDataList[0].IsReady());

        // The attribute is a condition in activeData, not a number in a row, so the talent is
        // built by hand with a single empty row.
        static Talent Restriction(int attribute, params string[] options) => new(
            new()
            {
                talentId = (int)Type.SummonRestrict,
                param = [new()],
                activeData = [cAbilityTrigger.Create((int)eTalentCondType.Attribute, attribute, options)],
            }, 0);
    }
}
