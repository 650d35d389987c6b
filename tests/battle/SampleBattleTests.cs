namespace kvo.battle.tests;

/// <summary>Whole battles of the sample game, fought without a window.</summary>
public class SampleBattleTests
{
    [Fact]
    public void Every_quest_goes_the_same_way_again()
    {
        const int Steps = 3000;
        var different = new List<int>();
        foreach (var quest in SampleGame.Quests)
        {
            GameSystem battle = SamplePlayer.Begin(quest), again = SamplePlayer.Begin(quest);
            SamplePlayer.Play(battle, Steps);
            SamplePlayer.Play(again, Steps);
            if (StateWalk.Hash(again) != StateWalk.Hash(battle)) different.Add(quest.id);
        }
        Assert.Empty(different);
    }

    [Fact]
    public void A_recorded_battle_repeats_itself_step_by_step()
    {
        var quest = SampleGame.Quests.First(static quest => quest.id == 10106);
        var hashes = new List<ulong>();
        var battle = SamplePlayer.Begin(quest);
        SamplePlayer.Play(battle, afterStep: _ => hashes.Add(ShortHash.Of(battle)));

        var log = new BattleLog(quest.id, battle.Setup.Seed, battle.Recorder.Records);
        var replay = SamplePlayer.Begin(quest, log: log);
        SamplePlayer.Play(replay, afterStep: step => Assert.Equal(hashes[step - 1], ShortHash.Of(replay)));

        Assert.Empty(replay.Recorder.Failures);
        Assert.Equal(battle.Loop.Phase, replay.Loop.Phase);
    }
}
