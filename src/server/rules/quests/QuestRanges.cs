using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.quests;

static class QuestRanges
{
    /// <summary>The results in all quests, in those of a category, or in those of one of its chapters.</summary>
    public static IEnumerable<QuestRecord> QuestRecordsIn(this PlayerState player, Page page) =>
        player.Quests.Where(record => (page.Ranges.Length < 1 || page.Ranges[0] == record.category.ToString())
            && (page.Ranges.Length < 2 || page.Ranges[1] == record.section.ToString()));
}
