namespace kvo.client.quest;

/// <summary>A short view of a quest: its text, difficulty, stars and rewards.</summary>
public sealed class cQuestDetail : Component
{
    /// <summary>What is shown for quests of one category.</summary>
    public sealed class cQuestCategoryObject
    {
        public eQuestCategory Category;
        public SceneObject Object = null!;
    }

    [Template] TextLabel m_name = null!;
    [Template] TextLabel m_detail = null!;
    [Template] TextLabel m_baseLevel = null!;
    [Template] QuestStar[] m_stars = [];
    [Template] cQuestCategoryObject[] m_categoryObjects = [];

    /// <summary>The places for rewards. Rewards beyond them aren't shown.</summary>
    [Template] cIconBase[] m_icons = [];

    /// <summary>The caption of the rewards.</summary>
    [Template] SceneObject m_rewardCaption = null!;

    public void Setup(QuestData quest)
    {
        m_name.Text = quest.Name;
        m_detail.Text = quest.Text;
        cTextUtl.SetText(m_baseLevel, quest.RecommendLevel);
        QuestStar.Show(m_stars, quest.Rank);
        foreach (var mark in m_categoryObjects) mark.Object.IsActive = mark.Category == quest.Category;
        ShowRewards([.. quest.GetDropRewardArrays()
            .Select(static reward => cWalletManager.Instance.CreateIconData(reward.Category, reward.Name))
            .OfType<cIconKeysData>()]);
    }

    void ShowRewards(IReadOnlyList<cIconKeysData> rewards)
    {
        m_rewardCaption.IsActive = rewards.Count > 0;
        for (int i = 0; i < m_icons.Length; i++)
        {
            var icon = m_icons[i];
            icon.Object.IsActive = i < rewards.Count;
            if (i >= rewards.Count) continue;

            icon.Setup(rewards[i]);
            icon.OnIconSelectAction = icon.OnIconLongSelectAction = static reward => reward.OpenSimpleDetailPage();
        }
    }
}
