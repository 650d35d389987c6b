namespace kvo.database;

/// <summary>A quest, the same for everybody. The player's results are kept by the server.</summary>
public sealed class cQuestData : DataRow
{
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

    public bool IsLimit(long tryCount, long clearCount) => questlimit_timing switch
    {
        "game_try" => tryCount >= questlimit_max_times,
        "game_clear" => clearCount >= questlimit_max_times,
        _ => false,
    };
}
