using System.Globalization;

namespace kvo.client.quest;

/// <summary>The window of one quest: who comes, what it brings, what it costs. From here the player sets off.</summary>
public class cQuestMapDetail : WindowCreatePage
{
    [Template] TextLabel m_questName = null!;
    [Template] TextLabel m_questDesc = null!;
    [Template] TextLabel m_perfectRewardText = null!;
    [Template] Button m_sortieButton = null!;
    [Template] Button m_delegationButton = null!;
    [Template] QuestStar[] m_starts = [];
    [Template] cQuestClearStatus m_clearStatus = null!;
    [Template] TextLabel m_recommendLevelText = null!;
    [Template] TextLabel m_rewardExpText = null!;
    [Template] TextLabel m_rewardUnitExpText = null!;
    [Template] TextLabel m_rewardGoldText = null!;
    [Template] SceneObject m_shiftButtonRoot = null!;
    [Template] Button m_scenarioButton = null!;
    [Template] SceneObject m_battleMember = null!;
    [Template] TextLabel m_questCharaName = null!;

    Action<QuestData, bool>? m_sortie;
    Action<QuestData>? m_delegation;
    Func<QuestData, int, QuestData?>? m_getShiftFunction;

    public QuestData QuestData { get; private set; } = null!;

    /// <summary>Asked before the window closes.</summary>
    public Func<bool>? OnCloseFunc { get; set; }

    public static void Open(string templatePath, Action<cQuestMapDetail> onComplete, int orderInLayer) =>
        WindowPageManager.Instance.CreateWindowAsync<cQuestMapDetail>(templatePath, detail =>
        {
            if (orderInLayer >= 0) detail.SetCanvasOrder(orderInLayer);
            WindowPageManager.Instance.OpenPage(detail, WindowPageManager.Adjunct.PanelBack, WindowPageController.ParentType.TopPopup);
            onComplete(detail);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    /// <param name="sortie">Gets the quest, and whether its stories shall be told again.</param>
    public void Setup(QuestData data, Action<QuestData, bool> sortie, Action<QuestData> delegation)
    {
        (m_sortie, m_delegation) = (sortie, delegation);
        Setup(data);
    }

    public virtual void Setup(QuestData data)
    {
        QuestData = data;
        m_questName.Text = data.Name;
        m_questDesc.Text = data.Text;
        QuestStar.Show(m_starts, data.Rank);
        m_clearStatus.Setup(!data.IsPlayed, data.IsClear, data.IsComplete);
        m_recommendLevelText.Text = data.RecommendLevel.ToString(CultureInfo.InvariantCulture);
        cTextUtl.SetText(m_rewardExpText, data.PlayerExp);
        cTextUtl.SetText(m_rewardUnitExpText, data.UnitExp);
        cTextUtl.SetText(m_rewardGoldText, data.Gold);
        m_perfectRewardText.Text = PerfectReward(data);
        ShowButtons(data);
    }

    /// <param name="getNeighbour">Gives the quest so many places further.</param>
    public void SetupShiftFunc(bool isActive, Func<QuestData, int, QuestData?> getNeighbour)
    {
        m_shiftButtonRoot.IsActive = isActive;
        m_getShiftFunction = getNeighbour;
    }

    public void OnSortieButton(bool isPlayStory)
    {
        if (!CanClosed) return;

        Close();
        m_sortie?.Invoke(QuestData, isPlayStory);
    }

    public void OnDelegationButton() => m_delegation?.Invoke(QuestData);

    public void OnShiftButton(int shift)
    {
        if (m_getShiftFunction?.Invoke(QuestData, shift) is { } neighbour) Setup(neighbour);
    }

    public override void Close()
    {
        if (CanClosed) base.Close();
    }

    bool CanClosed => OnCloseFunc?.Invoke() ?? true;

    void ShowButtons(QuestData data)
    {
        bool isMissing = KeyCharacter.IsMissing(data);
        m_battleMember.IsActive = isMissing;
        if (isMissing) m_questCharaName.Text = KeyCharacter.Condition(data);
        m_sortieButton.Object.IsActive = m_delegationButton.Object.IsActive = !isMissing;
        m_sortieButton.Interactable = data.IsUnlocked;
        m_scenarioButton.Object.IsActive = !isMissing && data is { IsClear: true, IsStoryQuest: true, Category: not eQuestCategory.PremiumDungeon };
    }

    static string PerfectReward(QuestData data)
    {
        if (data.GetHighRankRewards().FirstOrDefault() is not { } reward) return cMessageExpand.GetMessage(eMessage.QUEST_REWARD_NOTHING).message;
        if (data.Rank == QuestDataBase.MostStars) return cMessageExpand.GetMessage(eMessage.QUEST_REWARD_RECEIVED).message;

        return $"{cWalletManager.Instance.GetWalletName(reward.Category, reward.Name)}×{reward.Count}";
    }
}
