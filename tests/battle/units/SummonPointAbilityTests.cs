/*
 * Checks what circles do for the units that stand on them: lasting bonuses, treasures and
 * abilities triggered by landing. Create builds a circle from two pieces of JSON, the map's row
 * and its additions, and adds it to the field's battle. The tests then place, move or remove units
 * and compare power, damage or the sortie cost.
 */
using kvo.engine.formats;

namespace kvo.battle.tests;

/// <summary>
/// The sample game's circles. The first ability increases values by 15 %, the second gives ten points.
/// </summary>
public class SummonPointAbilityTests
{
    readonly TestField m_field = new();

    SummonPoint Create(int id, float x, string circle, string addition)
    {
        var row = JsonMapper.Read<oMapSummonPointData>(
            $$"""{"m_pointId":{{id}},"m_summonType":3,"m_edge":[1,2]{{circle}}}""");
        // The entry for circle 9 comes first on purpose: the additions have to be matched by id
        // and not by position.
        var more = JsonMapper.Read<oMapPointAddData>(
            $$"""{"m_additions":[{"m_pointId":9},{"m_pointId":{{id}}{{addition}}}]}""");
        var point = SummonPoint.Create(m_field.Battle, row, new(new(x, 0)), more.Additions);
        m_field.Battle.SummonPointManager.AddPoint(point);
        return point;
    }

    [Fact]
    public void A_circle_with_the_units_attribute_strengthens_it_while_it_stands_there()
    {
        var record = TestField.Record(power: 100);
        var fitting = Create(1, 0, $",\"m_attributeIds\":[{record.Attribute.Id}]", "");
        var plain = Create(2, 1, "", "");
        var unit = m_field.Unit(fitting, record);
        m_field.Steps(3);
        Assert.Equal(115, unit.Power);

        m_field.Battle.SummonPointManager.Movement.Move(unit, plain, isFly: false);
        m_field.Steps(100);
        Assert.Equal(100, unit.Power);

        m_field.Battle.SummonPointManager.Movement.Move(unit, fitting, isFly: false);
        m_field.Steps(100);
        // Coming back gives 100 * 1.15 = 115 again. A bonus that had stayed behind would add up to
        // more.
        Assert.Equal(115, unit.Power);
    }

    [Fact]
    public void A_unit_that_has_left_a_circle_strikes_as_before()
    {
        var row = new cAbilityTalent { talentId = (int)TalentDefine.Type.Critical };
        row.AddParam([300]);
        var enemy = m_field.Foe(1);
        var unit = m_field.Unit(m_field.Point(1, 0, 0), TestField.Record(power: 100));
        unit.AddSummonAbility(new() { talentList = [row] });
        m_field.Steps(1);

        // Stopped before the first hit, so the loss must equal the plain power of 100.
        unit.StopSummonAbility();
        m_field.Steps(TestField.AttackSteps + 10);
        Assert.Equal(100, enemy.Loss());
    }

    [Fact]
    public void A_treasure_is_found_once_but_a_circles_ability_acts_for_each_new_unit()
    {
        const int JustLand = (int)TalentDefine.TriggerTiming.PointJustLand;
        var point = Create(1, 0, "", $$"""
            ,"m_treasureRarity":1,"m_treasures":[{"m_abilityId":2}],
            "m_abilities":[{"m_abilityId":2,"m_triggerTiming":{{JustLand}}}]
            """);
        var cost = m_field.Battle.SortieCostManager;
        m_field.Unit(point);
        m_field.Steps(10);
        // The cost rises by ten for the treasure and ten for the landing, from 100 to 120. The
        // second unit brings just the ten for landing, hence 130.
        Assert.Equal((true, 120), (point.IsAcquired, cost.Point));

        // The next unit arrives at the very moment in which the first one leaves.
        point.GetSummonCharacter()!.Evacuate(isPseudo: false);
        // Called by hand to free the circle within the same step; a whole step would put time
        // between the two units.
        m_field.Battle.PlayerManager.BeforeAction();
        m_field.Unit(point);
        m_field.Steps(10);
        Assert.Equal(130, cost.Point);
    }
}
