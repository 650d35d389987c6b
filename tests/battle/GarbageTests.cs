namespace kvo.battle.tests;

public sealed class GarbageTests
{
    /// <summary>Whoever arrives, falls or fires a skill may cost memory;
    /// walking, fighting and shooting must not.</summary>
    [Fact]
    public void Most_steps_of_a_battle_leave_no_garbage()
    {
        const int Steps = 2000;
        var battle = SamplePlayer.Begin(SampleGame.Quests.First(static quest => quest.id == 10106), levelsAbove: 20);
        SamplePlayer.Play(battle, 1000);

        int dirty = 0;
        for (int step = 0; step < Steps; step++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            battle.Loop.Step();
            if (GC.GetAllocatedBytesForCurrentThread() > before) dirty++;
        }
        Assert.Equal(eGamePhase.Main, battle.Loop.Phase);
        Assert.InRange(dirty, 0, Steps / 10);
    }
}
