using kvo.api;
using kvo.database;
using kvo.server.players;

namespace kvo.server.tests;

/// <summary>A player who wins every battle of the real game and spends the rewards on units.</summary>
public sealed class StoryPlayTests : IDisposable
{
    /// <summary>The last boss of the first evening.</summary>
    const int FirstEvening = 10206;

    /// <summary>About two days of battles. After that many, players want to continue the story.</summary>
    const int MostRepeats = 25;

    static readonly TimeSpan Rest = TimeSpan.FromHours(4);

    readonly TestGame m_game = TestGame.Real();
    int m_rests;

    [Fact]
    public void Playing_the_story_gives_enough_levels_for_each_next_battle()
    {
        cQuestData[] story =
            [.. m_game.World.Data.Quests.table.Where(quest => quest.category == (int)eQuestCategory.StoryNormal)];
        for (int i = 0; i < story.Length; i++)
        {
            for (int repeats = 0; Level < story[i].recommendLevel - 3 || Rank < story[i].needRank; repeats++)
            {
                Assert.True(repeats < MostRepeats, $"{story[i].id} wants units of level {story[i].recommendLevel} and "
                    + $"players of rank {story[i].needRank}; he stays at {Level} and {Rank}");
                Win(story[i - 1 - repeats % 4]); // each of them leaves other pieces of gear
            }
            Win(story[i]);
            // Each new rank restores the stamina, so the player never has to stop before.
            if (story[i].id == FirstEvening) Assert.Equal(0, m_rests);
        }
        Assert.InRange(m_rests, 1, 40);
        Assert.InRange(Rank, 12, 30);
    }

    public void Dispose() => m_game.Dispose();

    int Rank => m_game.Player.Experience.Value.level;
    int Level => (int)m_game.Player.Units.Average(unit => unit.r_unit_lv);

    void Win(cQuestData quest)
    {
        var start = new KvoStartQuestRequest(quest.id, new(new("unit_deck", 1), null, []));
        for (; !HasStamina(quest); m_rests++) m_game.Clock.Pass(Rest);

        var run = m_game.Ask<StartQuestResponse200Data>(start);
        m_game.Ask<EndQuestResponse200Data>(
            new KvoEndQuestRequest(run.txid, "COMPLETE", new(3, 0, [.. run.drop_list!.Select(drop => drop.slot)])));
        Train();
        foreach (var unit in m_game.Player.Units.ToList()) TryChangeClass(unit);
    }

    bool HasStamina(cQuestData quest)
    {
        int stamina = 0;
        m_game.Arrange(call => stamina = call.Stamina.Amount);
        return stamina >= quest.mana;
    }

    /// <summary>Raises the units with the lowest levels.</summary>
    void Train()
    {
        PlayerUnit? hungry = null;
        m_game.Arrange(call => hungry = call.Player.Units.Where(unit => unit.r_unit_lv < call.Units.MaxLevel(unit))
            .MinBy(static unit => unit.r_unit_lv));
        var food = m_game.Player.Wallets.Where(wallet => wallet.category == "unit_exp" && wallet.val > 0)
            .Select(wallet => new ResourceOrder(Resources.Id(wallet.category!, wallet.name!), wallet.val)).ToArray();
        if (food.Length > 0 && hungry is not null)
            m_game.Ask<EnhanceUnitResponse200Data>(new KvoEnhanceUnitRequest(hungry.instance_id, food));
    }

    void TryChangeClass(PlayerUnit unit)
    {
        var pattern = m_game.World.Data.PatternOf(unit)!.pattern;
        for (int slot = 0; slot < pattern.Length; slot++)
        {
            if (unit.gear_set!.Get(slot) == 0 && m_game.Count(pattern[slot]) > 0)
                m_game.Do(new KvoEquipGearRequest(unit.instance_id,
                    [new GearSlot($"{"ABCD"[slot]}", m_game.World.Data.Equipment.GetData(pattern[slot])!.id)]));
        }
        // This is refused if something is missing.
        m_game.World.Ask(new KvoUpgradeUnitRequest(unit.instance_id), m_game.Session);
    }
}
