/*
 * Checks how levels follow from ascending thresholds of total experience, where the entry at index
 * n - 1 is what level n needs. The plain table in m_levels serves the first tests, and the later
 * ones look up a table by rarity first. A rarity without a table gives 0 instead of an error.
 */
using kvo.database;

namespace kvo.data.tests.experience;

public class ExpTableTests
{
    readonly ExpTable m_levels = new() { table = [0, 100, 250, 450] };

    [Theory]
    [InlineData(0, 1)]
    [InlineData(99, 1)]
    [InlineData(100, 2)]
    [InlineData(449, 3)]
    [InlineData(450, 4)]
    [InlineData(10_000, 4)]
    public void Experience_reaches_a_level_at_its_threshold(long exp, int level) =>
        Assert.Equal(level, m_levels.GetLevel(exp));

    /// <summary>
    /// The rate is the share of the way between two thresholds: (175 - 100) / (250 - 100) is 50. At
    /// 249 it is 149 / 150, cut down to 99, so the bar isn't full before the level is reached.
    /// </summary>
    [Theory]
    [InlineData(2, 100, 0)]
    [InlineData(2, 175, 50)]
    [InlineData(2, 249, 99)]
    [InlineData(4, 9_000, 100)] // the top: no way is left
    public void The_experience_bar_shows_the_progress_within_a_level(int level, long exp, int percent) =>
        Assert.Equal(percent, m_levels.GetNextExpRate(level, exp));

    [Fact]
    public void At_the_highest_level_no_more_experience_is_needed()
    {
        Assert.Equal(200, m_levels.GetToNextExp(3));
        Assert.Equal(0, m_levels.GetToNextExp(4));
        Assert.Equal(450, m_levels.GetNextExp(4, 0));
        Assert.Equal(-1, m_levels[5]);
    }

    [Fact]
    public void A_rarity_without_levels_stays_at_level_0()
    {
        var units = new UnitRarityExperienceTable { tables = [new() { rarityId = 2, table = [0, 100, 250] }] };

        Assert.Equal(3, units.GetLevel(2, 300));
        Assert.Equal(60, units.GetNextExp(2, 2, 190));
        Assert.Equal(60, units.GetNextExpRate(2, 2, 190));
        Assert.Equal(0, units.GetLevel(1, 300));
        Assert.Equal(0, units.GetNextExp(1, 0, 300));
    }

    [Fact]
    public void Gear_whose_first_threshold_is_above_0_begins_at_level_0()
    {
        var gear = new cEquipmentCostExpTable
        {
            table =
            [
                new() { rarity = 1, expTable = [0, 100, 400] },
                new() { rarity = 2, expTable = [10, 100, 400] },
            ],
        };

        Assert.Equal(1, gear.GetLevel(1, 0));
        Assert.Equal(0, gear.GetLevel(2, 0));
        // Level 3 needs 400, of which 100 are there. Level 4 is beyond the three thresholds and
        // gives 0.
        Assert.Equal(300, gear.GetDifferenceExp(1, 3, 100));
        Assert.Equal(0, gear.GetDifferenceExp(1, 4, 100));
        Assert.Equal(0, gear.GetLevel(3, 1_000));
    }
}
