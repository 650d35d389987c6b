/*
 * Copies the server's record of a quest into client fields, with empty collections where the
 * record has none. QuestDataBase keeps it by questId and replaces the earlier one whole, so each
 * record must be complete.
 */
using kvo.api;

namespace ServerData;

/// <summary>The player's results in a quest.</summary>
public sealed class PlayerQuest
{
    const int ClearedInPerson = 2;

    public int questId;
    public int rank;
    public int wins;
    public int trys;
    public int ec_best_score;
    public bool selfClear;

    /// <summary>How often each ability was won.</summary>
    public Dictionary<int, int> subskills = [];
    public int trainingEventBestRank;
    public int[] trainingEventClearedMenuIds = [];

    public PlayerQuest() { }

    public PlayerQuest(QuestRecord record)
    {
        questId = record.quest_id;
        rank = record.record_rating;
        wins = record.wins;
        trys = record.tries;
        ec_best_score = record.ec_best_score;
        // Tests a single bit: flags of 3 give true, flags of 1 give false.
        selfClear = (record.flags & ClearedInPerson) != 0;
        // Setting by key lets a repeated id overwrite the earlier number, where Add would throw.
        foreach (var won in record.subskills ?? []) subskills[won.id] = won.hit;
        trainingEventBestRank = record.t_best_rank;
        trainingEventClearedMenuIds = record.t_cleared_menus ?? [];
    }
}
