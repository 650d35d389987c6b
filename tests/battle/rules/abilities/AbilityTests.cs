/*
 * Covers the life of an ability: offering its talents to an executor for an event, stopping it,
 * replacing its event and numbers, and filling its description. The effect is read through Cost,
 * because CostChange talents shift the price that SortieCostManager reports. Offer passes the
 * event on, and its result tells whether the ability reacted.
 */
using kvo.engine.formats;
using Type = kvo.database.TalentDefine.Type;

namespace kvo.battle.tests;

public class AbilityTests
{
    readonly GameSystem m_battle = new TestField().Battle;
    readonly TalentExecutor m_executor = new();

    [Fact]
    public void A_stopped_ability_is_undone_and_then_reacts_only_to_the_loss_of_its_owner()
    {
        var ability =
            new Ability(
                SampleGame.Tables,
                new cAbilityData
                {
                    talentList = [Row(Type.CostChange, Trigger.Passive, 5), Row(Type.CostChange, Trigger.Lost, 1)],
                }, null);
        Assert.True(Offer(ability, Trigger.Passive));
        Assert.Equal(15, Cost);

        // Stop takes back the 5 that the passive row had added, so the price falls from 15 to 10.
        // From then on Passive is refused and Lost is still accepted.
        ability.Stop();
        Assert.Equal(10, Cost);
        Assert.False(Offer(ability, Trigger.Passive));
        Assert.True(Offer(ability, Trigger.Lost));
    }

    [Fact]
    public void The_map_can_replace_the_event_and_the_numbers_of_an_ability()
    {
        var data = new cAbilityData
        {
            talentList = [Row(Type.CostChange, Trigger.Passive, 5), Row(Type.CostChange, Trigger.Passive, 100)],
        };
        // Only the first row has a replacement, so its 5 becomes 7 while the second keeps 100. The
        // new event holds for both rows, hence 10 + 7 + 100.
        var ability = Ability.Create(data, [Params(7)], Trigger.BattleEvent, eSimultaneousPattern.Single);
        Assert.False(Offer(ability, Trigger.Passive));
        Assert.True(Offer(ability, Trigger.BattleEvent));
        Assert.Equal(10 + 7 + 100, Cost);
        // The table row must keep its own number and event, since other abilities are built from
        // the same data, as the next one is.
        Assert.Equal((5, Trigger.Passive), (data.talent[0].param[0].num[0], (Trigger)data.talent[0].timing));

        // Trigger.None and an empty list replace nothing, so the ability reacts to Passive again.
        Assert.True(Offer(Ability.Create(data, [], Trigger.None, eSimultaneousPattern.Single), Trigger.Passive));
    }

    /// <summary>
    /// MAG turns a percentage of increase into a factor (50 gives 1.5), SEC divides steps by 30,
    /// and the long form of attack takes a percentage of the power: 200 * 150 / 100 = 300.
    /// </summary>
    [Theory]
    [InlineData("[MAG,0,0]", 50, "1.5")]
    [InlineData("[MAG,0,0]", 10, "1.1")]
    [InlineData("[SEC,0,0]", 100, "3.333333")]
    [InlineData("+[NUM,0,0]%", 25, "+25%")]
    [InlineData("[attack]/[attack,x,0,0]", 150, "200/300")]
    [InlineData("[awaked,now]", 0, "")]
    [InlineData("[[notawaked,later]]", 0, "later")]
    public void Descriptions_of_abilities_contain_the_numbers_of_their_talents(string text, int number, string expected)
    {
        var ability =
            new Ability(
                SampleGame.Tables,
                new cAbilityData { text = text, talentList = [Row(Type.AddCost, Trigger.Passive, number)] }, null);
        Assert.Equal(expected, ability.GetText(TestField.Record(power: 200)));
    }

    int Cost => m_battle.SortieCostManager.ConvertCost(10, TestField.Record());

    bool Offer(Ability ability, Trigger timing) =>
        ability.RegistExeTalentData(m_executor, timing, new(m_battle));

    static cAbilityTalent Row(Type type, Trigger timing, int number)
    {
        var row = new cAbilityTalent { talentId = (int)type, timing = (int)timing };
        row.AddParam([number]);
        return row;
    }

    static oAbilityParam1 Params(int number) =>
        JsonMapper.Read<oAbilityParam1>($$"""{"m_params": [{"m_param": [{{number}}]}]}""");
}
