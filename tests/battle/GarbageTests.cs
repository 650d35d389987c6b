namespace kvo.battle.tests;

public sealed class GarbageTests
{
    /// <summary>
    /// Memory may be allocated when somebody arrives, falls or fires a skill, and for the buffs that a blow leaves;
    /// but not for walking, fighting and shooting. The rest comes from the blows of bosses, and from lists that become
    /// longer than ever before.
    /// </summary>
    [Fact]
    public void A_battle_allocates_nothing_while_no_fighter_comes_or_goes()
    {
        int steps = 0, dirty = 0;
        foreach (var quest in SampleGame.Quests)
        {
            var battle = SamplePlayer.Begin(quest, levelsAbove: 10);
            SamplePlayer.Play(battle, 1000);
            for (int step = 0; step < 1000 && battle.Loop.Phase == eGamePhase.Main; step++)
            {
                var before = WhatHappened(battle);
                long memory = GC.GetAllocatedBytesForCurrentThread();
                battle.Loop.Step();
                bool isDirty = GC.GetAllocatedBytesForCurrentThread() > memory;
                if (WhatHappened(battle) != before) continue;

                steps++;
                if (isDirty) dirty++;
            }
        }
        Assert.InRange(steps, 10_000, int.MaxValue);
        Assert.InRange(dirty, 0, steps / 500);
    }

    /// <summary>Changes when somebody comes, falls or leaves, and with each skill and most buffs.</summary>
    static (int Commands, int Fighters, int Leaving, int Gone, int Buffs) WhatHappened(GameSystem battle)
    {
        var (units, foes, tokens) = (battle.PlayerManager, battle.EnemyManager, battle.TokenManager);
        return (
            battle.Recorder.Records.Count,
            units.GetBattleObjects().Count + foes.GetBattleObjects().Count + tokens.GetBattleObjects().Count,
            units.LostObjects.Count + foes.LostObjects.Count + tokens.LostObjects.Count,
            units.DeathObjects.Count + foes.DeathObjects.Count + tokens.DeathObjects.Count,
            units.GetBattleObjects().Sum(static unit => unit.BuffList.Count)
            + foes.GetBattleObjects().Sum(static foe => foe.BuffList.Count));
    }
}
