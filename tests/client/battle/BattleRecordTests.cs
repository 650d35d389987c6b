/*
 * Checks that a battle can be rebuilt from its written record, and that damaged text is turned
 * down. The Record property builds the same sample anew at each access, so the first test writes
 * one instance, reads the text back and compares the result with fresh instances. The second test
 * damages the same text in one spot per case and expects BattleRecord.Read to throw a
 * FormatException that names the reason.
 */
using kvo.client.tests.player;
using ServerData;

namespace kvo.client.tests.battle;

public sealed class BattleRecordTests() : PlayerTest(RealContent.Assets)
{
    const int Haru = 1, Akari = 201;

    static BattleRecord Record => new(
        10103, Seed: -7, [3, 5], new BattleTeam([Owned(Haru)], Owned(Haru), Owned(Akari)), Blessings: [9])
    {
        Commands =
        [
            new UserActionRecordSummonData(30, ["2", "", "1.50000000", "-0.25000000", "0"]),
            new UserActionRecordMoveStartData(45, ["1", "8", "4", "[ID:1]ハル"]),
            new UserActionRecordSkillStart(45, ["1", "[ID:1]ハル", "(10, -3)", "ともしび一閃"]),
        ],
        PlaysScenario = true,
        IsTutorial = true,
        Hashes = [ulong.MaxValue, 5],
        Costumes = new Dictionary<int, int> { [Haru] = 2 },
    };

    [Fact]
    public void A_record_contains_everything_from_which_the_battle_was_created()
    {
        string text = Record.Write(trainingRank: 4);
        Assert.StartsWith(
            """{"version":"0.0.0","questId":10103,"seed":-7,"tMenuRank":4,"tMenus":[3,5],"team":{"units":[{"invId":""",
            text);
        // The sample gives the move four strings and the skill three, but only the first two and
        // the first one are written. Names and other readable extras are left out of the text.
        Assert.Contains("""{"type":2,"frame":45,"param":["1","8"]},{"type":5,"frame":45,"param":["1"]}""", text);

        var read = BattleRecord.Read(text);
        Assert.Equal((Record.QuestId, Record.Seed, true, true),
            (read.QuestId, read.Seed, read.PlaysScenario, read.IsTutorial));
        Assert.Equal((1, Haru, Akari), (read.Team.Units.Count, read.Team.RentalUnit?.CharaId, read.Team.Bom?.CharaId));
        // The first hash is 18446744073709551615, the largest ulong, which would lose digits if it
        // were read through a double.
        Assert.Equal(Record.Hashes, read.Hashes);
        Assert.Equal(Record.Costumes, read.Costumes);
        // Writing again must give the same text, which also covers the blessings, commands and
        // training menus that are not compared above.
        Assert.Equal(text, read.Write(trainingRank: 4));
    }

    [Theory]
    [InlineData("", "", "damaged")]
    [InlineData("\"type\":2", "\"type\":21", "kind 21")]
    [InlineData("\"frame\":30", "\"frame\":50", "before the one ahead")]
    [InlineData("[\"1\",\"8\"]", "[\"1\"]", "takes 2")]
    [InlineData("[\"1\",\"8\"]", "[\"1\",\"x\"]", "takes 2")]
    [InlineData("1.50000000", "NaN", "takes 5")]
    [InlineData("\"cardId\":201", "\"cardId\":999", "unit 999")]
    [InlineData("\"skillIndex\":0", "\"skillIndex\":3", "skill that no unit has")]
    public void A_record_that_cannot_be_played_is_refused_with_the_reason(string part, string broken, string reason)
    {
        // An empty part cuts the last nine characters off, so the JSON ends too early. Otherwise
        // the part is replaced wherever it occurs: frame 30 becomes 50, for instance, and the
        // first command is then later than the two at 45.
        string text = Record.Write(0);
        var error = Assert.Throws<FormatException>(
            () => BattleRecord.Read(part == "" ? text[..^9] : text.Replace(part, broken, StringComparison.Ordinal)));
        Assert.Contains(reason, error.Message, StringComparison.Ordinal);
    }

    static UnitBasisData Owned(int card) => new(new PlayerUnit { invId = card, cardId = card });
}
