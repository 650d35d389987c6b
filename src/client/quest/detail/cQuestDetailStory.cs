namespace kvo.client.quest;

/// <summary>
/// The rewards of a quest: those of the first victory, then those of each victory, and last what may be found during
/// the battle.
/// </summary>
public sealed class cQuestDetailStory : Component
{
    [Template] SceneObject m_itemListParent = null!;

    /// <summary>Copied for each reward.</summary>
    [Template] QuestDropIcon m_iconOrigin = null!;
    [Template] oQuestProbability m_questProbability = null!;
    readonly List<QuestDropIcon> m_createIcons = [];

    public void Setup(QuestData quest, bool isActive)
    {
        Object.IsActive = isActive;
        if (!isActive) return;

        foreach (var icon in m_createIcons) icon.Object.Destroy();
        m_createIcons.Clear();
        m_iconOrigin.Object.IsActive = false;
        foreach (var reward in quest.GetBeginningRewards()) Add(reward, isForFirstWin: true);
        foreach (var reward in quest.GetClearRewardArrays())
        {
            bool isFirst = !quest.IsClear && reward.FirstProbability != 0;
            int chance = isFirst ? reward.FirstProbability : reward.Probability;
            string mark = m_questProbability.GetProbabilityImagePath(chance, isFirst);
            Add(reward, isForFirstWin: false)?.SetupProbability(mark, chance, isFirst);
        }
        foreach (var reward in quest.GetDropRewardArrays()) Add(reward, isForFirstWin: false);
    }

    /// <summary>Adds a reward. Null when this version of the game doesn't know it.</summary>
    QuestDropIcon? Add(cReward reward, bool isForFirstWin)
    {
        if (cWalletManager.Instance.CreateIconData(reward.Category, reward.Name) is not { } data) return null;

        var icon = m_iconOrigin.Object.Copy(m_itemListParent).Get<QuestDropIcon>()!;
        icon.Object.IsActive = true;
        icon.Setup(data, isForFirstWin);
        m_createIcons.Add(icon);
        return icon;
    }
}
