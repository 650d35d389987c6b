/*
 * Changes a player on the server during one game, starts a second game on the same folder and
 * compares the server's state with what the client has loaded. Arrange gives the tests access to
 * the server's side of the player. Compare runs inside such a call and reads the client's
 * singletons next to it. Sequences are compared in order unless both sides are sorted first.
 */
using kvo.client.player;
using kvo.server.players;

namespace kvo.journeys.player;

/// <summary>The client has all of the player's data after the next start.</summary>
public sealed class DataLoadJourney : Journey
{
    [Fact]
    public void After_a_restart_the_client_has_the_players_whole_state()
    {
        using (var first = new PlayedGame(Folder))
        {
            first.GoHome();
            // The changes come after the client has logged in, so the second start has to bring
            // them over.
            first.Arrange(static call =>
            {
                foreach (string rid in (string[])["item.equip.101", "item.equip_shard.ore", "skill.attachable.1",
                    "wallet.ticket.quest_skip"])
                    call.Delivery.Give(rid, 3);
                // One unit is locked so that the comparison of this flag meets a true value.
                call.Player.Units.Change(call.Player.Units.First().instance_id).is_protected = true;
                call.Rank.Gain(525);
            });
        }

        using var second = new PlayedGame(Folder);
        second.GoHome();
        second.Arrange(static call => Compare(call.Player));
    }

    static void Compare(PlayerState server)
    {
        var (client, wallets) = (UserData.Instance, cWalletManager.Instance);
        Assert.Equal((server.Experience.Value.level, server.Stamina.Value.amount, server.Stamina.Value.capacity),
            (client.Level, client.Stamina, client.MaxStamina));
        Assert.Equal(
            server.Units.Select(static unit => (unit.instance_id, unit.card_id, (long)unit.t_exp, unit.is_protected)),
            client.GetAllPossUnitData()
                .Select(unit => (unit.InvId, unit.CharaId, unit.LevelExp, client.IsLocked(unit.InvId))));
        Assert.Equal(server.SupportUnits.Select(static supportUnit => supportUnit.instance_id),
            client.GetAllPossBomData().Select(static supportUnit => supportUnit.InvId));
        // Both sides are sorted, so the order of the wallets doesn't matter here, unlike that of
        // the units. The server's category "ticket" and name "quest_skip" become the client's
        // "wallet.ticket.quest_skip".
        Assert.Equal(server.Wallets.Select(
            static wallet => ($"wallet.{wallet.category}.{wallet.name}", (long)wallet.val)).Order(),
            wallets.Wallets.Select(static wallet => (wallet.Rid, wallet.Value)).Order());
        // The id stands on both sides so that a failure names the item whose count is wrong.
        foreach (var item in server.Items) Assert.Equal((item.id, item.val), (item.id, CountOf(item.id!)));
        foreach (var quest in server.Quests)
            Assert.Equal((quest.quest_id, quest.wins),
                (quest.quest_id, QuestDataBase.Instance.GetDataFromId(quest.quest_id).ClearCount));
        Assert.Equal(server.Decks.Select(static deck => deck.no), client.GetFormationData().GetAllRegistKey());
        // Deck 1 is expected to hold the server's first units, up to MaxSlots and in the same
        // order. An empty slot has the id 0 and is left out.
        Assert.Equal(server.Units.Take(DeckData.MaxSlots).Select(static unit => unit.instance_id),
            client.GetFormationData().GetOrganizedUnitIds(1).Where(static id => id != 0));

        // The client keeps counts in three places, and the kind of rid decides which one is asked.
        // For a skill the last part is the number: "skill.attachable.1" is looked up as 1.
        // Whatever is neither gear nor skill is read from the wallets.
        long CountOf(string rid) =>
            cWalletManager.IsEquipmentResourceId(rid) ? EquipmentManager.Instance.GetPossessCount(rid)
            : cWalletManager.IsSubSkillResourceId(rid)
            ? AbilityDataBase.Instance.GetPossessCount(int.Parse(rid.Split('.')[^1]))
            : wallets.GetValue(rid);
    }
}
