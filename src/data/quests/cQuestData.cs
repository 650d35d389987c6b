namespace kvo.database;

/// <summary>A quest, the same for everybody. The player's results are kept by the server.</summary>
public sealed class cQuestData : DataRow
{
    /// <summary>The stars of a perfect victory.</summary>
    public const int MostStars = 3;

    public string name = "";
    public string text = "";
    public int category; // eQuestCategory
    public bool isEndless;
    public int buffId;
    public int mapType;
    public int chapter;

    // The stories right before and after the battle, then those around the whole quest, each as book and scenario.
    public string bfr_btl_story_id = "";
    public string bfr_btl_story_chapter_id = "";
    public string afr_btl_story_id = "";
    public string afr_btl_story_chapter_id = "";
    public string before_story_id = "";
    public string before_story_chapter_id = "";
    public string after_story_id = "";
    public string after_story_chapter_id = "";

    public int enemyRevision = 100; // percent
    public int coreLife = 1;
    public int sortieCost = 10;
    public int sortieCount = 10;

    // The item that the quest costs. If both fields are filled, it costs no stamina.
    public string consumption_category = "";
    public string consumption_name = "";

    public int mana;
    public int battleMemberId;
    public int battleNPCId;
    public int loseTimeLimitFrame;
    public int needRank;
    public int needQuestIndex = -1;
    public int limitMemberId;
    public string termId = "";
    public string openTime = "";
    public string closeTime = "";
    public bool[] unlockWeeks = []; // from Sunday on
    public int recommendLevel = 1;
    public int mapDataIndex;
    public int bgmIndex;
    public int playerExp;
    public int unitExp;
    public int gold;
    public cRewardTable beginningRewardtable = new();
    public cHighLevelRewardTable highLevelRewardtable = new();
    public cClearRewardTable cleartable = new();
    public cDropRewardTable droptable = new();
    public cDelegateRewardTable delegatetable = new();
    public string subSkillPrizeTableId = "";
    public int[] trainingIds = [];
    public string questlimit_timing = ""; // "game_try" or "game_clear"
    public long questlimit_max_times;
    public int[] countup_targets = []; // enemies

    /// <summary>
    /// The number of the chapter. Special challenges have their own chapters, whose numbers are 1000 higher.
    /// </summary>
    public int Chapter => category == (int)eQuestCategory.SpecialChallenge ? chapter + 1000 : chapter;

    public bool IsConsumption() => consumption_category != "" && consumption_name != "";

    /// <summary>
    /// Whether the quest is open at this time of the week: in the period that it names, and on its open days also
    /// outside that period. Without a period it is always open. Seven open days mean the same as none.
    /// </summary>
    /// <param name="period">What <see cref="termId"/> names; null if there is no such period.</param>
    public bool IsOpenInWeek(DateTime time, cTermTemplate? period) =>
        unlockWeeks.Length > 0 && !unlockWeeks.All(isOpen => isOpen) && unlockWeeks[(int)time.DayOfWeek]
        || termId == "" || period?.Contains(time) == true;

    /// <summary>How many more times the quest can be tried, or won; null if there is no limit.</summary>
    public long? TriesLeft(long tryCount, long clearCount) => questlimit_timing switch
    {
        "game_try" => questlimit_max_times - tryCount,
        "game_clear" => questlimit_max_times - clearCount,
        _ => null,
    };

    public bool IsLimit(long tryCount, long clearCount) => TriesLeft(tryCount, clearCount) <= 0;

    /// <summary>The cost: stamina, or a number of items. The first victory costs less stamina.</summary>
    /// <param name="firstPercent">How much of the stamina the first victory costs.</param>
    public int Cost(long clearCount, int firstPercent) =>
        Math.Max(0, clearCount > 0 || IsConsumption() ? mana : mana * firstPercent / 100);

    /// <summary>
    /// Whether a player has won the quest well enough to leave it to the units. A training has to be won only once, and
    /// special quests can't be left to them at all. A quest whose victories are counted anew keeps its stars, but the
    /// player has to win it again first, because units can't win the first rewards.
    /// </summary>
    public bool IsMastered(long clearCount, int stars, bool isTraining) =>
        category != (int)eQuestCategory.SpecialChallenge && clearCount > 0 && (isTraining || stars >= MostStars);
}
