/*
 * Lays round damage fields at the origin of a test battlefield and reads from one enemy's loss of
 * life when and how hard they strike. The constructor puts the enemy there and runs a step before
 * each test, Lay builds a field and hands it to the manager, and stepping the battle does the
 * rest.
 */
namespace kvo.battle.tests;

public sealed class DamageFieldTests
{
    readonly TestField m_field = new();
    readonly Enemy m_foe;

    public DamageFieldTests()
    {
        m_foe = m_field.Foe(change: static card => card.life = 2500);
        m_field.Steps(1);
    }

    [Fact]
    public void A_damage_field_hits_fighters_that_have_stood_in_it_for_its_interval()
    {
        // The blow falls on the 31st step spent inside: nothing after 30, one blow of 7 after 45,
        // and no second one yet.
        Lay(new() { damageDuration = 30, damageFixed = 7, activeTime = -1 });
        m_field.Steps(30);
        Assert.Equal(0, m_foe.Loss());

        m_field.Steps(15);
        Assert.Equal(7, m_foe.Loss());

        // Leaving the area for a moment starts the interval again.
        m_foe.SetPosition(new(5, 0));
        m_field.Steps(1);
        m_foe.SetPosition(new(0, 0));
        // One step outside was enough to lose the 14 steps gathered since the last blow, so 30
        // steps aren't enough again.
        m_field.Steps(30);
        Assert.Equal(7, m_foe.Loss());

        m_field.Steps(1);
        Assert.Equal(14, m_foe.Loss());
    }

    [Fact]
    public void A_damage_field_without_an_owner_takes_a_percentage_of_life_until_it_ends()
    {
        // Without damageDuration the field strikes at each step of its three, each time for a
        // tenth of 2500.
        Lay(new() { damageRate = 10, activeTime = 3 });
        m_field.Steps(10);
        Assert.Equal(3 * 250, m_foe.Loss());
        Assert.Empty(m_field.Battle.DamageFieldManager.DamageFields);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_damage_field_disappears_with_its_owner(bool isBlownOff)
    {
        var owner = m_field.Unit(m_field.Point(1, 1, 0));
        Lay(new() { activeTime = -1 }, owner);
        m_field.Steps(2);
        Assert.Single(m_field.Battle.DamageFieldManager.DamageFields);

        if (isBlownOff) owner.BlowOff(Vector2.Zero);
        else owner.Damage(5000, null);
        m_field.Steps(3);
        Assert.Empty(m_field.Battle.DamageFieldManager.DamageFields);
    }

    /// <summary>
    /// Overwrites shape, range and hit type of the row, so callers choose only strength and timing.
    /// </summary>
    void Lay(cDamageFieldData row, BattleObject? owner = null)
    {
        (row.shape, row.attackRange, row.hitType) = ((int)eRangeShape.Circle, 50, (int)eDamageCalcType.Ignore);
        var hit = new DamageCalculator(owner, null);
        hit.SetPower(row.damageFixed);
        var fields = m_field.Battle.DamageFieldManager;
        var field = fields.CreateDamageField(row, hit, eBattleObjectType.Player, isOwnerDeadNotDestroy: false);
        field.AfterSetup(Vector2.Zero);
        fields.AddDamageField(field);
    }
}
