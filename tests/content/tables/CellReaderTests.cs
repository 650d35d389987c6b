/*
 * Checks how CellReader turns the text of a table cell into a value of a given type, from numbers
 * and places to lists and rewards, and which message a wrong text gets.
 */
using System.Numerics;
using kvo.content.tables.cells;
using kvo.database;
using kvo.engine.formats;

namespace kvo.content.tests.tables;

public sealed class CellReaderTests
{
    /// <summary>
    /// Comparing JSON shows the fields that were set without needing equality of the types. Enums
    /// appear as numbers, such as 3001 for RouteDistance.
    /// </summary>
    [Theory]
    [InlineData(typeof(cRewardTable), "point gold 500; unit 16 1",
        """{"m_rewards":[{"m_walletCategory":"point","m_walletName":"gold","m_count":500},"""
            + """{"m_walletCategory":"unit","m_walletName":"16","m_count":1}]}""")]
    [InlineData(typeof(AdvantageData), "Disadvantage 1,2", """{"m_advantageType":2,"m_attrIds":[1,2]}""")]
    [InlineData(typeof(cSortConfig), "RouteDistance asc", """{"type":3001,"ascendingOrder":true}""")]
    [InlineData(typeof(cBuffData), "PowerRatePlus 20", """{"buffType":6,"buffParam":20}""")]
    public void A_cell_is_converted_to_the_type_of_its_field(Type type, string text, string expected) =>
        Assert.Equal(expected, JsonMapper.Write(CellReader.Read(type, text)));

    [Fact]
    public void Lists_in_a_cell_are_separated_by_a_sign_that_their_entries_do_not_contain()
    {
        // Places contain commas, so blanks separate them; whole numbers don't, so a comma can.
        Assert.Equal([new(1, 2), new(3.5f, 4)], (Vector2[])CellReader.Read(typeof(Vector2[]), "1,2 3.5,4"));
        Assert.Equal([3, 4], (List<int>)CellReader.Read(typeof(List<int>), "3,4"));

        // Here a slash separates the rows and a comma the numbers in a row: "15,0/60" gives 15 and
        // 0, then 60.
        var rows = (List<cAbilityTalent.Param>)CellReader.Read(typeof(List<cAbilityTalent.Param>), "15,0/60");
        Assert.Equal(["15 0", "60"], rows.Select(row => string.Join(' ', row.num)));
    }

    /// <summary>
    /// Only the beginning of a message is compared, so a case can leave out what follows, as the
    /// one for eSummonPointType does.
    /// </summary>
    [Theory]
    [InlineData(typeof(int), "1.5", "expected a whole number")]
    [InlineData(typeof(bool), "yes", "expected 0 or 1")]
    [InlineData(typeof(eSummonPointType), "Nowhere", "expected ")]
    [InlineData(typeof(cRewardTable), "gold 500", "expected rewards like")]
    [InlineData(typeof(cAbilityTrigger[]), "HpRate~50", "\"HpRate~50\" is no condition")]
    [InlineData(typeof(Vector2), "640", "expected a place like 640,360")]
    [InlineData(typeof(oMapPointData1), "640,360:stop=90", "expected a point like 600,412:wait=90")]
    public void The_error_for_a_wrong_cell_says_what_was_expected(Type type, string text, string expected) =>
        Assert.StartsWith(expected, Assert.Throws<FormatException>(() => CellReader.Read(type, text)).Message);
}
