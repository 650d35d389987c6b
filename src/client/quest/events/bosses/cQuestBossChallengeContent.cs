using kvo.scene;

namespace kvo.client.quest;

/// <summary>
/// The panel of a boss: its picture, the reward of the first victory, and the button that leads to it. For a battle
/// without end it shows the player's record and winnings instead.
/// </summary>
public sealed class cQuestBossChallengeContent : Component
{
    /// <summary>The reward of the first victory: an ability by its name, anything else by its picture.</summary>
    public sealed class ClearRewardContent
    {
        public SceneObject m_rewardSkillRoot = null!;
        public TextLabel m_rewardSkillText = null!;
        public SceneObject m_rewardBaseRoot = null!;
        public cIconBase m_rewardIcon = null!;
        public TextLabel m_rewardNum = null!;

        /// <summary>Shown when the player has won the reward.</summary>
        public SceneObject m_firstRewardGetRoot = null!;
    }

    const int MostKills = 999;
    const string TrophyCategory = "event", TrophyName = "trophy_001";

    [Template] TextLabel m_stamina = null!;
    [Template] SceneObject m_thumbnailParent = null!;
    [Template] Button m_sortieButton = null!;
    [Template] SceneObject m_lockFlg = null!;
    [Template] SceneObject? m_clearFlg = null;
    [Template] ClearRewardContent? m_reward = null;
    [Template] TextLabel? m_level = null;

    /// <summary>The caption before the level. Hidden for the highest level, which is a word itself.</summary>
    [Template] SceneObject? m_levelTitle = null;
    [Template] CostView? m_shopPointView = null;
    [Template] TextLabel? m_killCountText = null;
    Action<QuestData> m_onSortieButton = null!;
    QuestData m_questData = null!;

    public void Setup(QuestData quest, Action<QuestData> onSortie)
    {
        (m_questData, m_onSortieButton) = (quest, onSortie);
        cTextUtl.SetText(m_stamina, quest.mana);
        string? refusal = QuestCondition.Refusal(quest);
        m_sortieButton.AllowUnless(refusal);
        m_lockFlg.IsActive = refusal != null;
        m_lockFlg.GetBelow<TextLabel>()!.Text = refusal ?? "";
        if (quest.IsEndless) ShowRecord();
        else ShowLevel();
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            $"QuestBossChallenge/Thumbnail_{quest.Id / 100}/Thumbnail_{quest.Id % 100:D2}.prefab", template =>
            {
                if (IsAlive) template?.Copy(m_thumbnailParent).Get<cQuestBossChallengeContentThumbnail>()!
                    .Setup(isLock: !quest.IsUnlocked);
            });
    }

    public void OnSortieButton() => m_onSortieButton(m_questData);

    public void OnDetailButton() => WindowPopupPage.Open(m_questData.Name,
        cMessageExpand.GetText(m_questData.IsEndless ? eMessage.QUEST_ENDLESS_DETAIL : eMessage.QUEST_BOSS_DETAIL,
            m_questData.Text, m_questData.RecommendLevel),
        WindowPopupPage.Layout.Ok, static popup => popup.OpenAsTopDialog());

    /// <param name="shopTransitionTab">The tab of the shop that accepts what is won here.</param>
    public void OnShopButton(string shopTransitionTab) =>
        StateCommandBuilder.Go(TransitionCategory.Shop, shopTransitionTab);

    void ShowRecord()
    {
        cTextUtl.SetText(m_killCountText, Math.Min(MostKills, m_questData.EndlessMaxKillCount));
        m_shopPointView?.SetCost(cWalletManager.Instance.GetValue(TrophyCategory, TrophyName));
    }

    void ShowLevel()
    {
        m_level?.Text = QuestDataBase.GetBossLevelText(m_questData.Id);
        m_levelTitle?.IsActive = !QuestDataBase.IsQuestIdBossLevelMax(m_questData.Id);
        m_clearFlg?.IsActive = m_questData.IsClear;
        if (m_reward != null) ShowReward(m_reward);
    }

    void ShowReward(ClearRewardContent view)
    {
        var reward = m_questData.GetBeginningRewards().FirstOrDefault();
        bool isSkill = reward?.Category is "skill" or "attachable";
        view.m_rewardSkillRoot.IsActive = reward != null && isSkill;
        view.m_rewardBaseRoot.IsActive = reward != null && !isSkill;
        view.m_firstRewardGetRoot.IsActive = reward != null && m_questData.IsClear;
        if (reward == null) return;

        if (isSkill)
            view.m_rewardSkillText.Text = cWalletManager.Instance.GetWalletName(reward.Category, reward.Name) ?? "";
        else if (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name) is { } icon)
        {
            view.m_rewardIcon.Setup(icon);
            view.m_rewardIcon.OnIconSelectAction = view.m_rewardIcon.OnIconLongSelectAction =
                static reward => reward.OpenSimpleDetailPage();
            view.m_rewardNum.Text = $"×{reward.Count}";
        }
    }
}
