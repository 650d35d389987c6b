using kvo.server.players;
using kvo.server.rules;

namespace kvo.app.workshop;

/// <summary>
/// Creates a player who has won every quest and has everything in the tables, as far as there is room for it.
/// </summary>
static class RichPlayer
{
    /// <summary>The number of things without a limit.</summary>
    const int Plenty = 99;

    /// <summary>
    /// The levels of the units: the first of five steps is untrained, the last one has the highest level of its class,
    /// so that lists have something to sort.
    /// </summary>
    const int LevelSteps = 5;

    public static void Make(Call call)
    {
        var data = call.Data;
        int rank = data.Quests.table.Max(static quest => quest.needRank);
        call.Rank.Gain(data.PlayerExperience.Table[(uint)rank]);
        foreach (var quest in data.Quests.table) call.Quests.Win(quest, stars: 3, []);
        foreach (var story in data.OtherStories.table) call.Stories.Open(story);

        foreach (int card in data.UnitCards.Keys) call.Delivery.GiveUnit(card);
        // The others only appear in stories, and players can't win them.
        foreach (var card in data.SupportUnitCards.Values.Where(static card => card.skillId1 > 0))
            call.Delivery.Give($"bom.{card.id}", 1);
        foreach (var skin in data.Skins.table.Where(static skin => skin.skin_id > 0))
            call.Delivery.Give($"item.unit_skin.{skin.unit_card_id}_{skin.skin_id}", 1);
        RaiseUnits(call);

        foreach (var item in data.Items.table) Fill(call, item.item_id);
        foreach (var gear in data.Equipment.table) Fill(call, gear.item_id);
        foreach (var ability in data.AttachAbilities.table) Fill(call, Resources.Ability(ability.id));
        // Paid stones are also counted as stones. Together they must not exceed the limit.
        foreach (string rid in data.Wallets.table.Where(static wallet => wallet.category != "instant")
            .Select(static wallet => wallet.GetRid()).Where(static rid => rid != Resources.PaidStone))
            Fill(call, rid);
    }

    static void RaiseUnits(Call call)
    {
        int number = 0;
        foreach (int id in call.Player.Units.Select(static unit => unit.instance_id).ToList())
        {
            var unit = call.Player.Units.Change(id);
            unit.upa!.all_pt = call.Units.AwakeningCap;
            int level = 1 + (call.Units.MaxLevel(unit) - 1) * (number++ % LevelSteps) / (LevelSteps - 1);
            call.Units.Train(unit,
                call.Data.UnitExperience.GetExp(call.Data.UnitCards[unit.card_id].rarityId, level) - unit.t_exp);
        }
    }

    static void Fill(Call call, string rid)
    {
        int room = call.Purse.Room(rid);
        call.Purse.Add(rid, room > int.MaxValue / 2 ? Plenty : room);
    }
}
