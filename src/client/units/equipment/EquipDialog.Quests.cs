using System.Globalization;

namespace kvo.client.units;

/// <summary>Where a piece is found. The player who goes there is led back to this unit afterwards.</summary>
public sealed partial class EquipDialog
{
    [Template] QuestViewController m_questViewController = null!;

    /// <summary>Says that no quest has it.</summary>
    [Template] SceneObject m_questNoneRoot = null!;
    [Template] ToastFastObject m_CanNotQuestStartToast = null!;

    protected override void OnCreate()
    {
        m_questViewController.Setup(contentOriginGetter: null);
        m_CanNotQuestStartToast.Init();
    }

    /// <summary>Lists what can be played first, the easiest at the top.</summary>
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
        m_toast.Clear();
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

    /// <summary>Whether each victory may bring the piece.</summary>
    static bool IsWon(QuestData quest, EquipmentData piece) =>
        Holds(quest.GetClearRewardArrays(), piece) || Holds(quest.GetDropRewardArrays(), piece);

    /// <summary>The same, or once for the first victory or for a good one.</summary>
    static bool HasEver(QuestData quest, EquipmentData piece) =>
        !quest.IsClear && Holds(quest.GetBeginningRewards(), piece)
        || IsWon(quest, piece) || Holds(quest.GetHighRankRewards(), piece);

    /// <summary>Looks for the piece itself, and for what it is made from.</summary>
    static bool Holds(IEnumerable<cReward> rewards, EquipmentData piece) => rewards.Any(reward =>
        reward.IsCategoryItemMuch(cWalletManager.WalletCategory_Item, piece.SmeltingCost)
        || reward.IsCategoryItemMuch(cWalletManager.WalletCategory_Equip,
            piece.Id.ToString(CultureInfo.InvariantCulture)));
}
