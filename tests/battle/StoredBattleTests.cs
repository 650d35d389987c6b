/*
 * Replays recorded battles and compares a hash of the whole battle every 300 steps with the hashes
 * in the first line of a text file. Store plays a battle without a log and writes its hashes and
 * commands; the test gives these commands to a new battle as its log. Both go through Follow, so
 * they take their hashes at the same steps.
 */
using System.Runtime.CompilerServices;

namespace kvo.battle.tests;

/// <summary>
/// Recorded battles of players. A new version of the game has to play them to the same end, or say that it can't.
/// </summary>
public class StoredBattleTests
{
    const int StepsBetweenHashes = 300;
    /// <summary>
    /// Three minutes at 30 steps a second: 5400 steps, so at most 18 hashes.
    /// </summary>
    const int Steps = 30 * 60 * 3;

    [Theory, InlineData(10103), InlineData(10106), InlineData(10205), InlineData(10306), InlineData(10310)]
    [InlineData(10404), InlineData(10503), InlineData(10605)]
    public void A_stored_battle_still_gives_the_same_field(int questId)
    {
        var quest = SampleGame.Quests.First(quest => quest.id == questId);
        string file = Path.Combine(Folder(), $"{questId}.txt");
        // The file is rewritten before it is read, so in this case the battle is compared with its
        // own replay.
        if (Environment.GetEnvironmentVariable("KVO_STORE") == "1") Store(quest, file);

        string[] lines = File.ReadAllLines(file);
        string[] hashes = lines[0].Split(' ');
        // The seed must be the one with which Store plays, which is the default of Begin.
        var battle = SamplePlayer.Begin(quest, log: new(questId, seed: 1, [.. lines.Skip(1).Select(ReadCommand)]));
        Follow(battle, (index, hash) => Assert.True(index < hashes.Length && hash == hashes[index], $"""
            The stored battle of quest {questId} goes another way before step {(index + 1) * StepsBetweenHashes}.
            If that was meant, players' older records can't be played any more. Raise Game_BattleLog_Version in exp.tsv,
            unless it has been raised since the last release, and store these battles anew:
            KVO_STORE=1 ./test battle StoredBattleTests
            """));
        Assert.Empty(battle.Recorder.Failures);
    }

    /// <summary>
    /// Each command becomes a line such as "120 Type 0,2,1", which ReadCommand splits at the spaces
    /// and then at the commas, so no parameter may contain either.
    /// </summary>
    static void Store(cQuestData quest, string file)
    {
        var hashes = new List<string>();
        var battle = SamplePlayer.Begin(quest);
        Follow(battle, (_, hash) => hashes.Add(hash));
        Directory.CreateDirectory(Folder());
        File.WriteAllLines(file, [
            string.Join(' ', hashes),
            .. battle.Recorder.Records
                .Where(static command => command.UseActionParamCount > 0)
                .Select(static command => $"{command.FrameTime} {command.Type} "
                    + string.Join(',', command.Param.Take(command.UseActionParamCount))),
        ]);
    }

    static void Follow(GameSystem battle, Action<int, string> check) => SamplePlayer.Play(battle, Steps, step =>
    {
        // Step 300 gives index 0 and step 600 index 1.
        if (step % StepsBetweenHashes == 0) check(step / StepsBetweenHashes - 1, $"{ShortHash.Of(battle):x16}");
    });

    static GameRecordData ReadCommand(string line)
    {
        string[] parts = line.Split(' ');
        return Enum.Parse<eUserRecordType>(parts[1]).CreateRecordData(int.Parse(parts[0]), parts[2].Split(','))!;
    }

    /// <summary>
    /// The compiler fills in the path of this source file, so the samples are stored beside the
    /// source and not in the build output.
    /// </summary>
    static string Folder([CallerFilePath] string source = "") =>
        Path.Combine(Path.GetDirectoryName(source)!, "samples");
}
