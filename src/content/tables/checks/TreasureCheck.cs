using kvo.content.art;
using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>
/// Compares the treasures that a quest promises with the chests on its map. Without a chest, players could never find a
/// treasure, and without a treasure the chest would be empty.
/// </summary>
sealed class TreasureCheck : ContentCheck
{
    protected override void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        // Each chest holds one of the quest's treasures, by its number in the quest's list.
        var numbers = book["abilities/talent"].Rows
            .Where(static talent => talent["table"] == "summon_point" && talent["talent"] == "GetTreasureItem")
            .ToLookup(static talent => talent["ownerId"], static talent => talent["param"]);
        var chests = book["stages/point_adds"].Rows
            .SelectMany(circle => numbers[circle["treasure"]].Select(number => (Stage: circle["m_stageId"], number)))
            .ToLookup(static chest => chest.Stage, static chest => chest.number);

        foreach (var quest in book["quests"].Rows)
        {
            string[] treasures = quest["dropReward"].Split(';', StringSplitOptions.RemoveEmptyEntries);
            var promised = treasures.Select(static (_, place) => (place + 1).ToString());
            string stage = quest["mapDataIndex"];
            if (!promised.ToHashSet().SetEquals(chests[stage]))
                errors.Add(quest.Place, $"dropReward is \"{quest["dropReward"]}\", but the chests of "
                    + $"stage {stage} hold the treasures \"{string.Join(',', chests[stage])}\"");
        }
    }
}
