/*
 * Sends the requests for quest results, for playing or skipping a quest, for stories and for
 * battle logs. A played quest takes two calls: StartQuest delivers a txid, and FinishQuest reports
 * the outcome under a txid and receives the rewards, while SkipQuest gets its rewards with a
 * single request. StartQuest also writes the drop list to UserData.Instance, so its effect reaches
 * beyond the result object. Quest and story lists come in pages, and the token left by one page is
 * the argument of the matching ByToken method. Reward lists pass through ToItems and ToSubSkills,
 * which read a missing array as no rewards.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Quests, stories and recorded battles.</summary>
public sealed partial class ServerAccessManager
{
    /// <summary>
    /// Asks for the player's results in quests. Category 0 means all of them, chapter 0 the whole category.
    /// </summary>
    public Routine? GetQuests(int category, int chapter, int pageSize, Action<GetQuestsResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetQuestRecordListSeqStartRequest(RangeNames(category, chapter), pageSize), onSuccess, onError,
            static (result, data) => FillQuests(result, data.items, data.sequence_token));

    public Routine? GetQuestsByToken(string sequenceToken, Action<GetQuestsResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetQuestRecordListSeqContinueRequest(sequenceToken), onSuccess, onError, static (result, data) =>
            FillQuests(result, data.items, data.sequence_token));

    /// <summary>
    /// The deck is named by UnitDeckSection and its number, the same pair under which UpdateTeam
    /// saves it, so the quest refers to the stored deck and sends no units. Without trainingMenus
    /// an empty array goes out.
    /// </summary>
    public Routine? StartQuest(int questId, int deckNo, string? rentalOwner,
        Action<StartQuestResponseData>? onSuccess, Action<Exception>? onError,
        IEnumerable<int>? trainingMenus = null) =>
        Request(new KvoStartQuestRequest(
            questId, new(new(UnitDeckSection, deckNo), rentalOwner, [.. trainingMenus ?? []])), onSuccess, onError,
            static (result, data) =>
        {
            result.txid = data.txid ?? "";
            // This has to come before the call to SetDropItems, which is handed the finished list
            // from the result.
            result.drop_list = [.. Needed(data.drop_list).Select(static drop => new DropItemData(drop))];
            // The battle reads its treasures from the player's state, also when it is started again.
            UserData.Instance.SetDropItems(result.drop_list);
            result.sub_skill_list = [.. Needed(data.sub_skill_list).Select(static order => new PlayerSubSkill(order))];
        });

    /// <param name="result">"COMPLETE", "FAILURE", or empty for any other end.</param>
    public Routine? FinishQuest(string txid, string result, int rating, int score, IEnumerable<int> lootedSlots,
        Action<FinishQuestResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoEndQuestRequest(txid, result, new EndQuestRequestStatement(rating, score, [.. lootedSlots])),
            onSuccess, onError, static (result, data) =>
        {
            // Set ahead of the check for a report, so that a reply without one still tells which
            // quest ended.
            result.quest_id = data.quest_id;
            // Without a report the method stops here, and the reward fields keep whatever values
            // the new result object gave them.
            if (data.report is not { } report) return;

            // The four numbers are taken over together or not at all. If the regular rewards are
            // missing, they stay at their initial values.
            if (report.regular_rewards is { } gains)
                (result.rank_exp, result.unit_exp, result.unit_pt, result.gold) =
                    (gains.rank_exp, gains.unit_exp, gains.unit_pt, gains.gold);
            // From here on a missing array turns into an empty list, so once there is a report,
            // these five lists can be read without a null check.
            result.master_rewards = ToItems(report.master_rewards);
            result.initial_rewards = ToItems(report.initial_rewards);
            result.clear_rewards = ToItems(report.clear_rewards);
            result.loot_rewards = ToItems(report.loot_rewards);
            result.sub_skill_rewards = ToSubSkills(report.sub_skill_rewards);
        });

    /// <summary>
    /// Plays the quest count times in one request, with no txid. The report goes through Needed
    /// here, whereas FinishQuest accepts a reply that has none.
    /// </summary>
    public Routine? SkipQuest(int questId, int deckNo, int count, Action<SkipQuestResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoCycleExecQuestRequest(questId, count, new(new(UnitDeckSection, deckNo))), onSuccess, onError,
            static (result, data) =>
        {
            result.quest_id = data.quest_id;
            var report = Needed(data.report);
            if (report.regular_rewards is { } gains)
                (result.rank_exp, result.unit_exp, result.unit_pt, result.gold) =
                    (gains.rank_exp, gains.unit_exp, gains.unit_pt, gains.gold);
            // These two are not read from the report. They are set to empty lists so that code
            // going through the rewards finds a list in each.
            result.master_rewards = [];
            result.initial_rewards = [];
            result.clear_rewards = ToItems(report.clear_rewards);
            result.loot_rewards = ToItems(report.loot_rewards);
            // The names differ on the two sides: the reply's skip_rewards are the client's
            // delegate_rewards.
            result.delegate_rewards = ToItems(report.skip_rewards);
            result.sub_skill_rewards = ToSubSkills(report.sub_skill_rewards);
        });

    public Routine? GetSubSkillProbabilities(int category, int chapter, int questId,
        Action<GetSubSkillProbabilitiesResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSubSkillProbabilitiesRequest(category, chapter, questId), onSuccess, onError,
            static (result, data) =>
        {
            result.tableId = data.table_id;
            result.probabilities =
                new(Needed(data.prizes).Select(static prize => KeyValuePair.Create(prize.id, prize.p)));
        });

    /// <summary>
    /// The page size is the shared PageSize, so callers cannot choose it as they can in GetQuests.
    /// </summary>
    public Routine? GetStories(eStoryCategory category, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetStoryListRequest((int)category, PageSize), onSuccess, onError,
            static (result, data) => FillStories(result, data.items, data.sequence_token));

    public Routine? GetStoriesByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetStoryListContinueRequest(sequenceToken), onSuccess, onError,
            static (result, data) => FillStories(result, data.items, data.sequence_token));

    /// <exception cref="FormatException">The owner's key is no number.</exception>
    public Routine? ReadStory(eStoryCategory category, string storyId, int id, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoReadStoryRequest((int)category, int.Parse(storyId), id), onSuccess, onError);

    public Routine? GetBattleLogInfoAll(Action<GetBattleLogAllResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetBattleLogAllRequest(0), onSuccess, onError,
            static (result, data) => result.battleLogs = Needed(data.battle_logs));

    /// <summary>
    /// The result holds the address of the log, not its content, which the caller has to load
    /// separately.
    /// </summary>
    public Routine? GetBattleLogUrl(string logFileName, Action<GetBattleLogResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetBattleLogRequest(logFileName), onSuccess, onError,
            static (result, data) => result.logUrl = Needed(data.log_url));

    public Routine? PutBattleLog(int questId, string result, int rating, int defeat, int defeatMax, string logData,
        Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoPutBattleLogRequest(questId, result, rating, defeat, defeatMax, logData), onSuccess, onError);

    /// <summary>
    /// Builds the range from the widest part to the narrowest. Category 3 with chapter 2 gives "3",
    /// "2"; category 3 with chapter 0 gives only "3"; category 0 gives an empty array, even if a
    /// chapter is passed with it. A negative chapter is treated like 0.
    /// </summary>
    internal static string[] RangeNames(int category, int chapter)
    {
        string first = category.ToString();
        return category == 0 ? [] : chapter > 0 ? [first, chapter.ToString()] : [first];
    }

    static void FillQuests(GetQuestsResponseData result, QuestRecord[]? items, string? sequenceToken)
    {
        result.quests = [.. Needed(items).Select(static record => new PlayerQuest(record))];
        result.seqToken = sequenceToken;
    }

    /// <summary>
    /// Stories are kept in the common ResponseDataBase, so their token is in sequenceToken, while
    /// quests use seqToken of their own result type. ToStoryState is given the items of this page
    /// only.
    /// </summary>
    static void FillStories(ResponseDataBase result, kvo.api.Story[]? items, string? sequenceToken)
    {
        result.storyState = Needed(items).ToStoryState();
        result.sequenceToken = sequenceToken;
    }

    /// <summary>
    /// Returns a new list in the order of the reply, and an empty one for null, so callers can pass
    /// optional arrays directly.
    /// </summary>
    static List<ItemData> ToItems(ResourceOrder[]? orders) =>
        [.. (orders ?? []).Select(static order => new ItemData(order))];
    static List<PlayerSubSkill> ToSubSkills(ResourceOrder[]? orders) =>
        [.. (orders ?? []).Select(static order => new PlayerSubSkill(order))];
}
