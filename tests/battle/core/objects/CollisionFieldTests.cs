/*
 * Checks that CollisionField.Fill finds the same fighters in the same order as asking InRange
 * about each one. Places, shapes and ranges are drawn from the battle's generator, whose seed is
 * fixed, so each run tests the same field.
 */
namespace kvo.battle.tests.core;

public sealed class CollisionFieldTests
{
    [Fact]
    public void The_search_for_all_fighters_at_once_finds_the_same_targets_as_single_searches()
    {
        var battle = Fighter.NewBattle();
        battle.SetSizeRate(0.7f);
        var field = new CollisionField(battle);
        Fighter[] fighters = [.. Enumerable.Range(0, 100).Select(_ => Fighter.Create(battle))];
        foreach (var fighter in fighters)
        {
            fighter.SetPosition(new(battle.Random.Range(0, 40) / 10f, battle.Random.Range(0, 30) / 10f));
            fighter.RangeData.SetShape((eRangeShape)battle.Random.Range(1, 6));
            fighter.RangeData.SetRange(battle.Random.Range(-10, 200), 50);
            field.Add(fighter);
        }
        foreach (var fighter in fighters)
        {
            field.Fill(fighter.TargetObjects, fighter.RangeData, 0, 100);
            Assert.Equal(fighters.Where(fighter.InRange), fighter.TargetObjects);
        }

        // The bounds are places in the order of adding, 13 included and 77 excluded. The list
        // still holds earlier targets, which Fill must replace.
        field.Fill(fighters[0].TargetObjects, fighters[1].RangeData, 13, 77);
        Assert.Equal(fighters[13..77].Where(fighters[1].InRange), fighters[0].TargetObjects);
        // Without this, the comparisons could pass on lists that are nearly empty.
        Assert.Contains(fighters, fighter => fighter.TargetObjects.Count > 10);
    }
}
