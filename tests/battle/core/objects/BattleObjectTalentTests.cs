/*
 * Checks how long a fighter keeps a talent that comes from its character's abilities or is lent by
 * buffs. The talent gives its owner a down gauge and a buff, so DownData and the size of BuffList
 * show whether it is active.
 */
namespace kvo.battle.tests.core;

public sealed class BattleObjectTalentTests
{
    /// <summary>A talent with a visible effect: while it is active, its owner has a buff.</summary>
    static cAbilityTalent Gauge(params cAbilityTrigger[] conditions)
    {
        var row = new cAbilityTalent { talentId = (int)TalentDefine.Type.AddDownData, triggerData = conditions };
        foreach (int number in (int[])[30, 20, 90, 40]) row.AddParam([number]);
        return row;
    }

    [Theory, InlineData(Trigger.Passive), InlineData(Trigger.EarlyPassive)]
    public void A_fighter_that_changes_its_character_keeps_only_the_abilities_that_both_share(Trigger trigger)
    {
        var gauge = Gauge();
        gauge.timing = (int)trigger;
        var fighter = Fighter.Create(Fighter.NewBattle(new cAbilityData { id = 7, talentList = [gauge] }));
        fighter.Become(100, 7);
        fighter.BeforeAction();
        fighter.DownData!.AddDownPoint(10);

        // Both characters have ability 7, so the gauge keeps its 10 points and the buff is not
        // added twice.
        fighter.Become(200, 7);
        fighter.BeforeAction();
        Assert.Equal((10, 1), (fighter.DownData.DownPoint.Point, fighter.BuffList.Count));

        // Without the ability the buff goes during the change itself, before any further step.
        fighter.Become(300);
        Assert.Empty(fighter.BuffList);
    }

    [Fact]
    public void A_lent_talent_acts_until_the_last_buff_that_lends_it_ends()
    {
        var fighter = Fighter.Create(Fighter.NewBattle());
        var lent = new Talent(
            Gauge(cAbilityTrigger.Create((int)eTalentCondType.GiveTalent, 1, null)), maxParamRate: 0f);
        // Both buffs lend the same Talent object, so the end of one must not end the talent for
        // the other.
        BuffTalent[] buffs = [new([lent], BuffBase.Permanent), new([lent], BuffBase.Permanent)];
        foreach (var buff in buffs) fighter.AddBuff(buff);
        Step(3);
        // Two buffs that lend and one from the talent itself, which takes effect once although it
        // is lent twice.
        Assert.Equal(3, fighter.BuffList.Count);
        var gauge = fighter.DownData;

        fighter.RemoveBuff(buffs[0]);
        Step(3);
        // It is still the same gauge, so the talent has not ended and begun anew in between.
        Assert.Equal((2, gauge), (fighter.BuffList.Count, fighter.DownData));
        fighter.RemoveBuff(buffs[1]);
        Step(2);
        Assert.Empty(fighter.BuffList);

        void Step(int count)
        {
            for (int i = 0; i < count; i++)
            {
                fighter.BeforeAction();
                fighter.Battle.BuffManager.UpdateBuffStatus(fighter);
            }
        }
    }
}
