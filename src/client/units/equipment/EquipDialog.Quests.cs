namespace kvo.client.units;

/// <summary>
/// Lists the quests where a piece of equipment is found. A player who goes there is led back to this unit afterwards.
/// </summary>
public sealed partial class EquipDialog
{
    [Template] QuestViewController m_questViewController = null!;

    /// <summary>Shown when no quest brings the piece.</summary>
    [Template] SceneObject m_questNoneRoot = null!;
    [Template] ToastFastObject m_CanNotQuestStartToast = null!;

    protected override void OnCreate()
    {
        m_questViewController.Setup(contentOriginGetter: null);
        m_CanNotQuestStartToast.Init();
    }

    /// <summary>Lists the quests that can be played first, and the easiest ones at the top.</summary>
    void SetupQuestViewController(EquipmentData piece)
    {
        var quests = QuestDataBase.Instance.GetAllReleasedQuests().Where(quest => HasEver(quest, piece))
            .OrderByDescending(static quest => quest.IsUnlocked).ThenBy(static quest => quest.RecommendLevel).ToList();
        m_questViewController.SetData(new() { QuestDataArray = quests, QuestStartAction = ChangeQuestState });
        m_questViewController.SetAllUnlockedSelected();
        m_questNoneRoot.IsActive = quests.Count == 0;
    }

    void ChangeQuestState(cQuestContentData content)
    {
        m_questViewController.SetAllUnlockedSelected();
        var quest = content.Data;
        if (!quest.IsUnlocked)
        {
            m_CanNotQuestStartToast.PlayToast(cMessageExpand.GetText(eMessage.SELECT_QUEST_LOCKED));
            return;
        }
        UserData.Instance.SaveUnitEquipTransQuest(quest.Id, m_unitInvId, m_currentSelectEquipIcon!.SlotIndex);
        SceneChanger.Instance.GetNowScene().ChangeState(
            new QuestStateController.StateCmd(quest.Id, redirectToDeck: false) { ShowDetail = true });
    }

    /// <summary>Whether every victory in the quest may bring the piece.</summary>
    static bool IsWon(QuestData quest, EquipmentData piece) =>
        Holds(quest.GetClearRewardArrays(), piece) || Holds(quest.GetDropRewardArrays(), piece);

    /// <summary>
    /// Whether the quest can bring the piece at all: with every victory, or once for the first victory or for a good
    /// one.
    /// </summary>
    static bool HasEver(QuestData quest, EquipmentData piece) =>
        !quest.IsClear && Holds(quest.GetBeginningRewards(), piece)
        || IsWon(quest, piece) || Holds(quest.GetHighRankRewards(), piece);

    /// <summary>Whether the rewards hold the piece itself or something that it is made from.</summary>
    static bool Holds(IEnumerable<cReward> rewards, EquipmentData piece) => rewards.Any(reward =>
        reward.IsCategoryItemMuch(cWalletManager.WalletCategory_Item, piece.SmeltingCost)
        || reward.IsCategoryItemMuch(cWalletManager.WalletCategory_Equip, piece.Id.ToString()));
}
