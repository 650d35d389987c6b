/*
 * Checks which buffs a wave of a challenge gets. The small table in Buff covers the lookup by wave
 * number, and the endless quest of SampleGame covers a run over several rounds of its map.
 */
namespace kvo.battle.tests;

public sealed class ChallengeBuffTests
{
    static readonly ChallengeBuff Buff = new(new cChallengeBuffData
    {
        buffList = [new() { text = "a" }, new() { text = "b" }, new() { text = "c" }],
        waveBuffList =
        [new() { text = "3, 6, 9", isMul = true, assignList = [3, 6] },
            new() { text = "3 and 5", assignList = [3, 5] }],
    });

    /// <summary>
    /// The plain list starts at wave 2 and repeats after its three entries: waves 2 and 5 give "a",
    /// waves 3 and 6 give "b", wave 1 gives none.
    /// </summary>
    [Theory]
    [InlineData(1, "")]
    [InlineData(2, "a")]
    [InlineData(3, "b, 3, 6, 9, 3 and 5")]
    [InlineData(5, "a, 3 and 5")]
    [InlineData(6, "b, 3, 6, 9")]
    public void The_buffs_of_the_waves_repeat_and_some_waves_have_additional_ones(int wave, string expected) =>
        Assert.Equal(expected, string.Join(", ",
            new[] { Buff.GetWaveBuffList(wave)?.text }.OfType<string>()
                .Concat(Buff.GetAssignWaveBuffList(wave).Select(static list => list.text))));

    [Fact]
    public void The_storm_without_end_gets_serious_once_after_every_third_boss()
    {
        var quest = SampleGame.Quests.Single(static quest => quest.isEndless);
        var storm = SampleGame.Tables.EndlessChallengeBuffs.GetChallengeBuff(quest.buffId)!;
        int toBoss = SampleGame.Stage(quest.mapDataIndex).Entries.Entries.Count;
        // Covers six rounds after the first: with 10 waves to a boss, waves 11 to 70 give rounds 1
        // to 6. A second hit within a round would repeat its number.
        var serious =
            from wave in Enumerable.Range(toBoss + 1, 6 * toBoss)
            from list in storm.GetAssignWaveBuffList(wave).Concat(storm.GetAssignCountBuffList((wave - 1) / toBoss))
            where list.text == "嵐が、本気を出した"
            select (wave - 1) / toBoss;
        Assert.Equal([3, 6], serious);
    }
}
