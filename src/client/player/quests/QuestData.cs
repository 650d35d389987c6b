using ServerData;

namespace kvo.client.player;

/// <summary>
/// A quest with the player's results at the time when it was looked up. Look it up again after a reply. A quest that
/// doesn't exist has only zeros and is never open.
/// </summary>
public sealed partial class QuestData(cQuestData? row, PlayerQuest? record)
{
    static readonly cQuestData Missing =
        new() { enemyRevision = 0, coreLife = 0, sortieCost = 0, sortieCount = 0, recommendLevel = 0 };

    readonly cQuestData m_row = row ?? Missing;
    readonly PlayerQuest m_record = record ?? new PlayerQuest();

    public bool IsValid => m_row != Missing;

    /// <summary>The quest's row in the tables, which decides how the battle goes.</summary>
    public cQuestData Row => m_row;

    // The quest
    public int Id => m_row.id;
    public string Name => m_row.name;
    public string Text => m_row.text;
    public eQuestCategory Category => (eQuestCategory)m_row.category;
    public int Chapter => m_row.Chapter;
    public int MapId => m_row.mapDataIndex;
    public int MapType => m_row.mapType;
    public int BgmId => m_row.bgmIndex;
    public int RecommendLevel => m_row.recommendLevel;
    public bool IsEndless => m_row.isEndless;
    public int BuffId => m_row.buffId;

    // Its battle
    public int EnemyRevision => m_row.enemyRevision;
    public int CoreLife => m_row.coreLife;
    public int SortieCost => m_row.sortieCost;
    public int SortieCount => m_row.sortieCount;
    public int BattleMemberId => m_row.battleMemberId;
    public int BattleNPCId => m_row.battleNPCId;
    public int LoseTimeLimitFrame => m_row.loseTimeLimitFrame;

    /// <summary>The card of the unit that the story is about; 0 for none.</summary>
    public int LimitMemberId => m_row.limitMemberId;
    public IReadOnlyList<cQuestTrainingData> EntryList =>
        [.. QuestDataBase.Instance.GetQuestTrainingData(m_row.trainingIds)];
    public bool IsExistCountupTarget => m_row.countup_targets.Length > 0;
    public bool IsCountupTargetID(int unitId) => m_row.countup_targets.Contains(unitId);

    // The player's results
    public int TryCount => m_record.trys;
    public int ClearCount => m_record.wins;
    public bool IsPlayed => TryCount > 0;
    public bool IsClear => ClearCount > 0;

    /// <summary>The best result so far, 0 to 3 stars.</summary>
    public int Rank => m_record.rank;

    /// <summary>Whether the player has reached everything in the quest, so that units can play it alone.</summary>
    public bool IsComplete =>
        IsClear && Rank >= cQuestData.MostStars && QuestDataBase.CanSkipQuestCategory(Category);
    public bool IsSelfClear => m_record.selfClear;

    /// <summary>The player's record in a battle without end. A recording shows that of its time.</summary>
    public int EndlessMaxKillCount { get; set; } = record?.ec_best_score ?? 0;

    // Whether it can be played
    public DateTime? CloseTime => ClientTime.TermOf(m_row.openTime, m_row.closeTime).End;
    public bool IsUnlocked => IsValid && m_row.IsUnlocked(m_record);
    public bool LacksRank => m_row.LacksRank;
    public int NeedRank => m_row.needRank;

    /// <summary>How many more times the player can try the quest, or win it; null if there is no limit.</summary>
    public long? TriesLeft => m_row.TriesLeft(TryCount, ClearCount);
    public bool IsWithinPlayableTerm => IsValid && m_row.IsReleased && m_row.IsWithinTerm;
    public bool IsNeedQuestId(int questId) => IsValid && m_row.needQuestIndex == questId;

    // Its cost

    /// <summary>The cost after the first victory.</summary>
    public int OriginalMana => m_row.mana;

    /// <summary>The present cost.</summary>
    public int mana => m_row.Cost(
        ClearCount, ExtraDefine.GetDefineData(ExtraDefine.Int.Game_PlayerProp_FirstDiscountStaminaRate));

    public bool IsConsumption => m_row.IsConsumption();
    public cIconKeysData? ConsumptionItem => IsConsumption
        ? cWalletManager.Instance.CreateIconData(m_row.consumption_category, m_row.consumption_name) : null;

    // Its stories, as book and scenario
    public (string Book, string Scenario) BeforeStory => (m_row.before_story_id, m_row.before_story_chapter_id);
    public (string Book, string Scenario) AfterStory => (m_row.after_story_id, m_row.after_story_chapter_id);
    public (string Book, string Scenario) BtlBeforeStory => (m_row.bfr_btl_story_id, m_row.bfr_btl_story_chapter_id);
    public (string Book, string Scenario) BtlAfterStory => (m_row.afr_btl_story_id, m_row.afr_btl_story_chapter_id);
    public bool IsStoryQuest => AllStories.Any(static story => story is { Book.Length: > 0, Scenario.Length: > 0 });
    public IEnumerable<(string Book, string Scenario)> GetStoryIds() =>
        AllStories.Where(static story => story.Scenario.Length > 0);

    (string Book, string Scenario)[] AllStories => [BeforeStory, AfterStory, BtlBeforeStory, BtlAfterStory];
}
