namespace kvo.client.quest;

/// <summary>
/// The window of one quest: its map, its enemies, its rewards and its cost. From here the player begins the quest, or
/// moves on to the neighbours in the list. The caller decides what its buttons do.
/// </summary>
/// <remarks><c>.Buttons.cs</c> holds the buttons, <c>.Stage.cs</c> the map and the enemies.</remarks>
public sealed partial class cQuestMapDetail : WindowCreatePage
{
    [Template] CanvasOrderController m_canvasOrderController = null!;
    [Template] TextLabel m_questName = null!;
    [Template] TextLabel m_questDesc = null!;
    [Template] TextLabel m_perfectRewardText = null!;
    [Template] QuestStar[] m_starts = [];
    [Template] cQuestClearStatus m_clearStatus = null!;
    [Template] TextLabel m_recommendLevelText = null!;
    [Template] TextLabel m_rewardExpText = null!;
    [Template] TextLabel m_rewardUnitExpText = null!;
    [Template] TextLabel m_rewardGoldText = null!;
    [Template] cQuestDetailDungeon m_addDungeonDetail = null!;
    [Template] cQuestDetailStory m_addStoryDetail = null!;
    [Template] cQuestDetailCost m_addCostDetail = null!;

    /// <summary>Shows how many more times the quest can be tried, if there is a limit.</summary>
    [Template] SceneObject m_triesLeft = null!;

    /// <summary>The dishes of a training; other quests have none.</summary>
    [Template] cTrainingEventQuestMapDetail? m_training = null;

    public QuestData QuestData { get; private set; } = null!;

    /// <param name="orderInLayer">Negative to keep the template's order.</param>
    public static void Open(string templatePath, Action<cQuestMapDetail> onComplete, int orderInLayer) =>
        WindowPageManager.Instance.CreateWindowAsync<cQuestMapDetail>(templatePath, detail =>
        {
            if (orderInLayer >= 0) detail.m_canvasOrderController.SetupUICanvas(orderInLayer);
            detail.AddStartCloseFunction(() => detail.FadeMap(Color.White, Color.White.WithAlpha(0f)));
            detail.AddFinishOpenFunction(detail.TutorialStepAction);
            detail.OpenAsTopDialog();
            onComplete(detail);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    /// <param name="sortie">Called with the quest, and whether its stories shall be told again.</param>
    public void Setup(QuestData data, Action<QuestData, bool> sortie, Action<QuestData> delegation)
    {
        (m_sortie, m_delegation) = (sortie, delegation);
        Setup(data);
    }

    public void Setup(QuestData listed)
    {
        // The list was made earlier. Since then, units may have played the quest.
        var data = QuestData = QuestDataBase.Instance.GetDataFromId(listed.Id);
        m_questName.Text = data.Name;
        m_questDesc.Text = data.Text;
        QuestStar.Show(m_starts, data.Rank);
        m_clearStatus.Setup(!data.IsPlayed, data.IsClear, data.IsComplete);
        cTextUtl.SetText(m_recommendLevelText, data.RecommendLevel);
        cTextUtl.SetText(m_rewardExpText, data.PlayerExp);
        cTextUtl.SetText(m_rewardUnitExpText, data.UnitExp);
        cTextUtl.SetText(m_rewardGoldText, data.Gold);
        m_perfectRewardText.Text = PerfectReward(data);
        SetupQuest(data);
        SetupDelegationButton(data);
        ShowButtons(data);
        ShowStage(data);
        m_training?.Setup(data);
    }

    /// <summary>Updates everything that depends on the player's progress and possessions.</summary>
    public void Refresh()
    {
        if (!IsAlive) return;

        QuestData = QuestDataBase.Instance.GetDataFromId(QuestData.Id);
        SetupQuest(QuestData);
        SetupDelegationButton(QuestData);
        ShowButtons(QuestData);
    }

    /// <summary>Shows the cost and the rewards, which change with the first victory.</summary>
    public void SetupQuest(QuestData data)
    {
        m_addCostDetail.Setup(data);
        m_triesLeft.IsActive = data.TriesLeft != null;
        m_triesLeft.GetBelow<TextLabel>()!.Text = $"あと{data.TriesLeft}回";
        m_addDungeonDetail.Setup(data, data.Category.IsDungeon());
        m_addStoryDetail.Setup(data, !data.Category.IsDungeon());
    }

    static string PerfectReward(QuestData data)
    {
        if (data.GetHighRankRewards().FirstOrDefault() is not { } reward)
            return cMessageExpand.GetText(eMessage.QUEST_REWARD_NOTHING);
        if (data.Rank == cQuestData.MostStars) return cMessageExpand.GetText(eMessage.QUEST_REWARD_RECEIVED);

        return $"{cWalletManager.Instance.GetWalletName(reward.Category, reward.Name)}×{reward.Count}";
    }
}
