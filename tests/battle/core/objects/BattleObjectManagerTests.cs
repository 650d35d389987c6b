/*
 * Checks when a manager takes fighters off the field, removes them for good or brings them back.
 * The nested manager adds fighters made beforehand, whose Story shows the order in which their
 * hooks were called. A step is BeforeAction and then Action; some tests call only one of them to
 * look at the state in between.
 */
namespace kvo.battle.tests.core;

public sealed class BattleObjectManagerTests
{
    sealed class Fighters(GameSystem battle) : BattleObjectManager<Fighter, CreateElementBaseData>(battle)
    {
        /// <summary>
        /// AddBattleObject takes only data, so Add leaves the fighter here for CreateBattleObject
        /// to hand over.
        /// </summary>
        Fighter? m_next;

        public Fighter Add(bool comesBack = false, int entryId = -1)
        {
            m_next = Fighter.Create(Battle, comesBack: comesBack, entryId: entryId);
            return AddBattleObject(new(m_next.Data))!;
        }

        public void Step()
        {
            BeforeAction();
            Action();
        }

        protected override Fighter? CreateBattleObject(CreateElementBaseData data) => m_next;
        protected override void ActLost(Fighter target) { }
        protected override void AddDeathObject(Fighter target) => DeathObjects.Add(new(target.Data));
    }

    readonly Fighters m_fighters = new(Fighter.NewBattle());

    [Fact]
    public void A_dead_fighter_leaves_the_field_in_the_next_step_and_is_removed_after_its_last_motion()
    {
        var (first, second) = (m_fighters.Add(), m_fighters.Add());
        m_fighters.Step();
        first.Damage(100, null);
        // Without BeforeAction the dead fighter stays on the field and acts once more, which is
        // the second "acts" in its story.
        m_fighters.Action();
        Assert.Equal([first, second], m_fighters.GetBattleObjects());

        m_fighters.Step();
        Assert.Null(m_fighters.GetBattleObjectByIndex(0));
        // The index belongs to the fighter and is not its place in the list, so the second one
        // keeps 1.
        Assert.Same(second, m_fighters.GetBattleObjectByIndex(1));
        Assert.False(first.IsTargetable);
        first.Finish();
        m_fighters.Step();
        Assert.Equal("born prepares acts acts leaves gone", first.Story);
        Assert.Equal((true, 1), (first.IsLost, m_fighters.DeathObjects.Count));

        second.Damage(100, null);
        m_fighters.BeforeAction();
        // The last fighter is dead, but its last motion has not ended, so the manager does not
        // count as empty yet.
        Assert.False(m_fighters.IsExcludeAllBattleObject());
        second.Finish();
        m_fighters.Action();
        Assert.True(m_fighters.IsExcludeAllBattleObject());
    }

    [Fact]
    public void A_fighter_that_returns_acts_in_the_same_step_after_all_others()
    {
        var (back, staying) = (m_fighters.Add(comesBack: true), m_fighters.Add());
        back.Damage(100, null);
        m_fighters.Step();
        back.Finish();
        m_fighters.Step();
        Assert.Equal([staying, back], m_fighters.GetBattleObjects());
        // It died before its first step and so never prepared. It returns during Action, when
        // BeforeAction is over, and therefore only acts.
        Assert.Equal("born leaves returns acts", back.Story);
        Assert.True(back.IsTargetable && !back.IsDeleteStandby);
    }

    [Fact]
    public void Removing_the_fighters_of_an_entry_takes_effect_at_once()
    {
        var (taken, staying, leaving) =
            (m_fighters.Add(entryId: 7), m_fighters.Add(entryId: 8), m_fighters.Add(entryId: 9));
        leaving.Damage(100, null);
        m_fighters.Step();
        m_fighters.DestroyObjectByEntryId(7);
        // This fighter is leaving already, so it stays among the lost ones, while the one of entry
        // 7 is gone without a last motion.
        m_fighters.DestroyObjectByEntryId(9);
        Assert.Equal("born prepares acts gone", taken.Story);
        Assert.Equal([staying], m_fighters.GetBattleObjects());
        Assert.Equal([leaving], m_fighters.LostObjects);
    }

    [Fact]
    public void Removing_a_fighter_in_the_middle_of_a_step_skips_no_other_one()
    {
        var (taken, taker, next) = (m_fighters.Add(entryId: 7), m_fighters.Add(), m_fighters.Add());
        // The removal moves the others forward while the manager goes through them. With a plain
        // index, the taker at 1 would move to 0 and the next one from 2 to 1, and the loop would
        // miss it.
        taker.Deed = () => m_fighters.DestroyObjectByEntryId(7);
        m_fighters.Step();
        Assert.Equal("born prepares acts gone", taken.Story);
        Assert.Equal(("born prepares acts", "born prepares acts"), (taker.Story, next.Story));
    }
}
