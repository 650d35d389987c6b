namespace kvo.client.battle;

/// <summary>A battle in the album, with its picture, its result and the units that fought.</summary>
public sealed class BattleLogBanner : ScrollContentBase<BattleLogBannerNode>
{
    /// <summary>One picture for each category, by its number.</summary>
    [Template] Sprite[] m_categories = [];
    [Template] Sprite m_endlessSprite = null!;
    [Template] ImageView m_category = null!;
    [Template] TextLabel questName = null!;
    [Template] TextLabel dateText = null!;
    [Template] ImageView questResult = null!;
    [Template] TextLabel m_resultText = null!;
    [Template] Color m_winColor;
    [Template] Color m_lossColor;
    [Template] SceneObject m_starRoot = null!;
    [Template] ImageView[] m_stars = [];
    [Template] Sprite m_star = null!;
    [Template] Sprite m_emptyStar = null!;

    /// <summary>How many bosses were beaten, in a battle without end.</summary>
    [Template] SceneObject questKillCount = null!;
    [Template] TextLabel killCountText = null!;
    [Template] SceneObject trainingRank = null!;
    [Template] TextLabel trainingRankText = null!;
    [Template] BattleLogFace[] unitIcons = [];
    [Template] BattleLogFace rentalUnitIcon = null!;
    [Template] BattleLogFace bomIcon = null!;
    [Template] Button replayButton = null!;

    /// <summary>Covers the button while it can't be pressed. A touch explains why.</summary>
    [Template] SceneObject m_refusal = null!;

    /// <summary>Hides the entry until everything in it is there.</summary>
    [Template] FadeGroup m_whole = null!;

    /// <summary>Null while the entry is hidden. A touch at its place must not play the battle that was there.</summary>
    Action? m_onReplay;

    /// <summary>The battle that the entry shows, or will show as soon as its pictures are loaded.</summary>
    public BattleLogInfo? Info { get; private set; }

    /// <summary>Empties the entry until the pictures of another battle are loaded.</summary>
    public void Clear(BattleLogInfo next)
    {
        (Info, m_onReplay) = (next, null);
        m_whole.Alpha = 0f;
    }

    public void Setup(BattleLogInfo info, bool buttonEnabled, Action onButton)
    {
        m_onReplay = onButton;
        replayButton.Interactable = buttonEnabled;
        m_refusal.IsActive = !buttonEnabled;
        dateText.Text = info.CreatedAt.ToString(D.DATE_FORMAT_BATTLE_LOG);
        var quest = QuestDataBase.Instance.GetDataFromId(info.QuestId);
        questName.Text = quest.Name;
        bool isTraining = !quest.IsEndless && EventDataBase.Instance.IsTrainingEventForChapter(quest.Chapter);
        m_category.Sprite = quest.IsEndless
            ? m_endlessSprite : m_categories[(int)(isTraining ? eQuestCategory.Event : quest.Category)];
        ShowResult(info, quest.IsEndless, isTraining);

        for (int i = 0; i < unitIcons.Length; i++) unitIcons[i].Setup(info.Units.ElementAtOrDefault(i), isBom: false);
        rentalUnitIcon.Setup(info.RentalUnit, isBom: false);
        bomIcon.Setup(info.Bom, isBom: true);
        m_whole.Alpha = 1f;
    }

    public void OnReplayButton() => m_onReplay?.Invoke();

    void ShowResult(BattleLogInfo info, bool isEndless, bool isTraining)
    {
        bool isWon = info.Rank >= 1;
        questResult.Object.IsActive = !isEndless;
        questResult.Color = isWon ? m_winColor : m_lossColor;
        m_resultText.Text =
            cMessageExpand.GetText(isWon ? eMessage.BATTLE_LOG_WIN_LABEL : eMessage.BATTLE_LOG_LOSS_LABEL);
        m_starRoot.IsActive = !isEndless && !isTraining;
        for (int i = 0; i < m_stars.Length; i++) m_stars[i].Sprite = i < info.Rank ? m_star : m_emptyStar;
        questKillCount.IsActive = isEndless;
        cTextUtl.SetText(killCountText, info.Defeat);
        trainingRank.IsActive = isTraining;
        cTextUtl.SetText(trainingRankText, info.TrainingRank);
    }
}
