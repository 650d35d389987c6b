/*
 * Takes one valid recording, replaces its values one at a time and tries to play each result.
 * WriteRecord makes the text, ChangeEach yields the altered copies with a label, and
 * BattleRecord.Read either refuses a copy or hands a record to Play, which steps a battle without
 * drawing it. A FormatException or StageException counts as a refusal. Other exceptions are
 * collected with their label and first stack line, so one run reports all failures together.
 */
using System.Text.Json.Nodes;
using kvo.battle.tests;
using kvo.client.tests.player;
using ServerData;

namespace kvo.client.tests.battle;

/// <summary>
/// Recordings come from a server and may contain anything. Each is either refused with a reason or can be played.
/// </summary>
public sealed class ChangedRecordTests() : PlayerTest(RealContent.Assets)
{
    /// <summary>
    /// The last command of the sample comes at frame 450, so 500 steps carry the battle past all
    /// three commands.
    /// </summary>
    const int Quest = 10103, Steps = 500;

    /// <summary>Values that replace each value of a recording.</summary>
    static readonly string[] Others = ["null", "-1", "0", "2147483647", "\"\"", "\"x\"", "true", "[]", "[null]", "{}"];

    [Fact]
    public void A_record_with_a_changed_value_is_refused_or_gives_a_playable_battle()
    {
        string text = WriteRecord();
        // The unchanged recording has to work first, or the refusals below would prove nothing.
        // Its two summons at frames 60 and 300 must leave two units on the field.
        Assert.Equal(2, Play(BattleRecord.Read(text)).PlayerManager.GetBattleObjects().Count);

        var broken = new List<string>();
        // Holds the written form of each battle played so far. It starts with the unchanged text,
        // which was played above.
        var played = new HashSet<string> { text };
        foreach (var (what, changed) in ChangeEach(text))
        {
            try
            {
                // Most values of another type count as missing, so the battle is the same.
                var record = BattleRecord.Read(changed);
                // Writing the record again brings it into one common form. If a replaced value was
                // ignored while reading, that form is already in the set and the 500 steps are
                // saved.
                if (played.Add(record.Write(trainingRank: 1))) Play(record);
            }
            catch (Exception error) when (error is FormatException or StageException) { }
            catch (Exception error) { broken.Add($"{what}: {error.GetType().Name}{error.StackTrace!.Split('\n')[0]}"); }
        }
        // Guards against a test that passes because nearly everything is refused: at least 100
        // different forms must have been reached.
        Assert.InRange(played.Count, 100, int.MaxValue);
        Assert.True(broken.Count == 0, string.Join('\n', broken));
    }

    static string WriteRecord()
    {
        var record = new BattleRecord(
            Quest, Seed: 5, [1], new BattleTeam([Owned(1), Owned(8)], Owned(14), Owned(201)), Blessings: [1])
        {
            Commands =
            [
                new UserActionRecordSummonData(60, ["0", "1", "", "", "0"]),
                new UserActionRecordSummonData(300, ["1", "2", "", "", "0"]),
                new UserActionRecordSkillStart(450, ["0"]),
            ],
            Hashes = [1],
            Costumes = new Dictionary<int, int> { [1] = 1 },
        };
        return record.Write(trainingRank: 1);
    }

    static GameSystem Play(BattleRecord record)
    {
        // The quest comes from the constant and not from the record, so a changed questId affects
        // reading and writing but not the stage that is played.
        var quest = QuestDataBase.Instance.GetBattleDataFromId(Quest, record.TrainingMenus);
        var setup = new BattleSetup(GameDataFactory.Instance.Tables, quest.Row, SampleGame.Stage(quest.MapId),
            record.Team.CreateRoster(), record.Seed, record.Log)
        {
            Blessings = record.Blessings, TrainingMenuIds = record.TrainingMenus, Costumes = record.Costumes,
            Figures = SampleGame.Figures,
        };
        var battle = new GameSystem(setup, new NullStage());
        battle.Begin();
        for (int i = 0; i < Steps; i++) battle.Loop.Step();
        return battle;
    }

    /// <summary>All recordings in which one value was replaced.</summary>
    static IEnumerable<(string What, string Text)> ChangeEach(string text)
    {
        int count = Values(JsonNode.Parse(text)!).Count();
        for (int i = 0; i < count; i++)
        {
            foreach (string other in Others)
            {
                // ReplaceWith alters the tree, so each change starts from a newly parsed one. The
                // order of the walk is the same each time, so index i still means the same value.
                var root = JsonNode.Parse(text)!;
                var value = Values(root).ElementAt(i);
                // The path has to be taken before the replacement, because a node that was taken
                // out of the tree no longer knows its place.
                string path = value.GetPath();
                value.ReplaceWith(JsonNode.Parse(other));
                yield return ($"{path} = {other}", root.ToJsonString());
            }
        }
    }

    static IEnumerable<JsonNode> Values(JsonNode node)
    {
        var inside = node switch
        {
            JsonObject record => record.Select(static field => field.Value),
            JsonArray list => list,
            _ => [],
        };
        // Lists each value before the values inside it: {"a":[1,2]} gives [1,2], then 1, then 2.
        // The root itself is left out, so each result has a parent in which it can be replaced.
        // JSON nulls appear as null references here, and OfType drops them.
        return inside.OfType<JsonNode>().SelectMany(static value => Values(value).Prepend(value));
    }

    static UnitBasisData Owned(int card) => new(new PlayerUnit { invId = card, cardId = card });
}
