/*
 * Checks how BattleLogInfo turns the JSON text of a recorded team into units, a borrowed unit and
 * a support unit.
 */
using BattleLog = kvo.api.BattleLog;

namespace kvo.client.tests.battle;

public sealed class BattleLogInfoTests : ClientTest
{
    /// <summary>
    /// If rented is true, the last unit is the borrowed one and leaves the list. Card id 0 means no
    /// support unit, and an unreadable text gives an empty team instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("""{"units":[{"cardId":1,"totalLevel":20,"skinId":2},{"cardId":3,"totalLevel":9}]"""
        + ""","bom":{"cardId":8,"skillLevel":4},"rented":true}""", "1 Lv20", "3 Lv9", "8 Lv4")]
    [InlineData("""{"units":[{"cardId":1,"totalLevel":20},{"cardId":3,"totalLevel":9}],"bom":null,"rented":false}""",
        "1 Lv20, 3 Lv9", "", "")]
    [InlineData("""{"units":[],"bom":{"cardId":0},"rented":true}""", "", "", "")]
    [InlineData("nonsense", "", "", "")]
    public void A_recorded_team_consists_of_units_a_borrowed_one_and_a_support_unit(
        string team, string units, string rented,
        string supportUnit)
    {
        var info = new BattleLogInfo(new BattleLog { team = team });
        Assert.Equal((units, rented, supportUnit),
            (string.Join(", ", info.Units.Select(Name)), Name(info.RentalUnit), Name(info.Bom)));
    }

    /// <summary>
    /// A missing unit becomes an empty text, so one comparison covers all three parts.
    /// </summary>
    static string Name(BattleLogInfo.Unit? unit) => unit == null ? "" : $"{unit.Id} Lv{unit.Level}";
}
