/*
 * Checks whom a talent meets for each range type. The constructor places five fighters and names
 * each by a letter, Action builds a Probe with the wanted range and condition, and Find lets it
 * search and joins the letters of those it met. The order of the letters counts: friends come
 * first, then enemies, each in order of creation.
 */
using Range = kvo.database.TalentDefine.RangeType;

namespace kvo.battle.tests;

/// <summary>An owner with one friend beside it and one far away, and two enemies in the same places.</summary>
public class TalentTargetTests
{
    /// <summary>
    /// A talent action without an effect. It only remembers its targets, which makes the protected
    /// search of the base class visible.
    /// </summary>
    sealed class Probe : TalentAction
    {
        readonly List<BattleObject> m_met = [];

        protected internal override void ActExecute(in TalentCall call) =>
            m_met.AddRange(GetTargetBattleObjectList(call, GetParam(0)));

        public BattleObject[] Find(in TalentCall call, int range)
        {
            m_met.Clear();
            // Writes the wanted range over the first number, provided the talent has one.
            if (IsParamLengthOver(0)) ChangeParam(0, 0, range);
            ActExecute(call);
            return [.. m_met];
        }
    }

    readonly TestField m_field = new();
    readonly Player m_owner;
    readonly Dictionary<BattleObject, char> m_names = [];

    public TalentTargetTests()
    {
        m_owner = Unit('O', 0);
        Unit('f', 1);
        Unit('F', 10);
        Enemy('e', 1.2f);
        Enemy('E', 11);
        m_field.Steps(1);
    }

    /// <summary>
    /// With 0 the search uses a reach that includes 1.2 but not 10, while 50 pixels leave only the
    /// owner and 2000 cover everybody. Guest is the far enemy, because Find puts it into the call.
    /// </summary>
    [Theory]
    [InlineData(Range.Owner, 0, "O")]
    [InlineData(Range.Guest, 0, "E")]
    [InlineData(Range.FriendInRange, 0, "Of")]
    [InlineData(Range.EnemyInRange, 0, "e")]
    [InlineData(Range.InRange, 0, "Ofe")]
    [InlineData(Range.InRange, 50, "O")]
    [InlineData(Range.InRange, 2000, "OfFeE")]
    [InlineData(Range.FriendAll, 0, "OfF")]
    [InlineData(Range.EnemyAll, 0, "eE")]
    [InlineData(Range.All, 0, "OfFeE")]
    [InlineData(Range.TokenAll, 0, "")]
    [InlineData(Range.BossInRange, 0, "")]
    [InlineData(Range.OwnerToken, 0, "")]
    [InlineData(Range.SamePoint, 0, "")]
    public void The_range_type_of_a_talent_selects_its_targets(Range type, int range, string met) =>
        Assert.Equal(met, Find(Action(type), range));

    [Fact]
    public void Talents_reach_only_fighters_that_fulfil_the_condition_and_can_be_targets()
    {
        // The condition row asks for fighters that are not the owner.
        Assert.Equal(
            "fF", Find(Action(Range.FriendAll, InvokingConditionTests.Row(eTalentCondType.IsOwner, "", 0)), 0));
        // The second player is the near friend, f.
        m_field.Battle.PlayerManager.GetBattleObjects()[1].EnableActingInvincible();
        Assert.Equal("OF", Find(Action(Range.FriendAll), 0));
    }

    [Fact]
    public void A_talent_keeps_the_range_with_which_it_was_searched_first()
    {
        var action = Action(Range.InRange);
        Assert.Equal("O", Find(action, 50));
        // The same action is used again on purpose: its first search has settled the range, so
        // 2000 comes too late. Other tests need a fresh Probe for each range.
        Assert.Equal("O", Find(action, 2000));
    }

    string Find(Probe action, int range) =>
        string.Concat(
            action.Find(m_owner.Call(m_field.Battle.EnemyManager.GetBattleObjects()[1]), range)
                .Select(target => m_names[target]));

    Probe Action(Range type, params cAbilityTrigger[] condition)
    {
        var action = new Probe();
        var row = new cAbilityTalent { range = (int)type, activeData = condition };
        // The single 0 is the number that Find replaces.
        action.Setup(row, [[0]], BuffParamData.BuffTiming.Normal, eSimultaneousPattern.Single, []);
        action.SetOwnerData(m_owner, m_owner.Data);
        return action;
    }

    Player Unit(char name, float x)
    {
        // The number of names so far gives each unit a summon point of its own: 1, 2 and 3. Units
        // therefore have to be placed before the enemies.
        var unit = m_field.Unit(m_field.Point(m_names.Count + 1, x, 0));
        m_names[unit] = name;
        return unit;
    }

    void Enemy(char name, float x) => m_names[m_field.Enemy([new(new(x, 0))])] = name;
}
