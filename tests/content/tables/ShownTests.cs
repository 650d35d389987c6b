/*
 * Reads the real tables of the game and searches them for rows that use certain features. One test
 * looks for a single row in which all the named columns are filled; the other follows a talent
 * from its effect to its owner and from there to something a stage really places or triggers. A
 * failure means that content was changed so that players no longer meet the feature, even if the
 * code for it still works.
 */
using kvo.content.tables;
using kvo.content.tables.sheets;
using kvo.content.tests.art;

namespace kvo.content.tests.tables;

/// <summary>
/// Features of the game that no content uses could break without being noticed, so players have to meet each of these.
/// </summary>
public sealed class ShownTests
{
    /// <summary>
    /// Static, because xUnit creates a new instance of the class for each case and the tables would
    /// otherwise be read again every time.
    /// </summary>
    static readonly SheetBook Sheets = GameTables.ReadSheets(TestContent.Real, TestLook.Art, new ContentErrors());

    /// <summary>
    /// Tables, and columns that have to be filled in at least one of their lines. "!" means any value.
    /// </summary>
    [Theory]
    [InlineData("a quest about one character", "quests/told", "limitMemberId")]
    [InlineData("a quest that can be tried so often", "quests/told", "questlimit_timing!game_try")]
    [InlineData("a quest that can be won so often", "quests/told", "questlimit_timing!game_clear")]
    [InlineData("a quest for players of a rank", "quests/told", "needRank")]
    [InlineData("a quest that closes again", "quests/told", "openTime closeTime")]
    [InlineData("a quest against the clock", "quests/told", "loseTimeLimitFrame")]
    [InlineData("stories around a battle", "quests/told", "bfr_btl_story_id afr_btl_story_id")]
    [InlineData("stories on the field, around the fight", "quests/told", "before_story_id after_story_id")]
    [InlineData("a festival that closes again", "events", "open_time close_time")]
    [InlineData("stories that follow each other", "stories/event", "next_id")]
    [InlineData("a unit's story that an item opens", "stories/unit", "story_category!4 requireItemName shopId")]
    [InlineData("a guest who has to be kept safe", "quests/battle_npc", "deadCoreDamage")]
    [InlineData("a unit that runs into enemies", "units", "moveAction!Rush")]
    [InlineData("a unit that shoots while it walks", "units", "moveAction!Shoot")]
    [InlineData("a unit that shoots in flight", "units", "moveAction!FlyShoot")]
    [InlineData("a unit that is there at once", "units", "moveAction!Warp")]
    [InlineData("something extra after a draw", "gacha/lucky_prize", "percent")]
    public void Some_row_uses_the_feature(string what, string table, string columns) =>
        Assert.True(Sheets[table].Rows.Any(row => columns.Split(' ').All(column => IsFilled(row, column))),
            $"{table} shows no longer {what}");

    /// <summary>An effect only counts if a stage uses it.</summary>
    [Theory, InlineData("CallTalkEvent"), InlineData("SetTimeLimitWin"), InlineData("SuddenlyWin"),
        InlineData("PenetrationAttack")]
    public void Some_stage_uses_the_talent(string effect)
    {
        // An owner is a pair of table and id, since an id alone doesn't tell whether it belongs to
        // an event, a summon point or an ability.
        var owners = Sheets["abilities/talent"].Rows.Where(row => row["talent"] == effect)
            .Select(static row => (Table: row["table"], Id: row["ownerId"])).ToList();
        // Abilities count only for enemies that some stage deploys; an enemy that merely has a row
        // in its table shows nothing to the player.
        var enemies = Sheets["stages/deploys"].Rows.Select(static row => row["m_appId"]).ToHashSet();
        (string Table, IEnumerable<string> Ids)[] shown =
        [
            ("battle_event", Sheets["stages/events"].Rows.Select(static row => row["m_eventId"])),
            ("summon_point", Sheets["stages/point_adds"].Rows.Select(static row => row["treasure"])),
            ("ability", Sheets["enemies"].Rows.Where(row => enemies.Contains(row["id"]))
                .SelectMany(static row => row["ability"].Split(','))),
        ];
        // One owner in use is enough, and its id is looked up only among the ids of its own table.
        Assert.Contains(owners, owner => shown.Any(kind => kind.Table == owner.Table && kind.Ids.Contains(owner.Id)));
    }

    /// <summary>
    /// "moveAction!Rush" splits into two parts, so the cell has to be exactly "Rush". "needRank"
    /// stays in one part and only has to hold something other than "" and "0", as 0 counts as not
    /// filled in.
    /// </summary>
    static bool IsFilled(SheetRow row, string column) => column.Split('!') is [var name, var value]
        ? row[name] == value : row[column] is not ("" or "0");
}
