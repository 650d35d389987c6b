namespace kvo.client.player;

/// <summary>
/// Remembers the quest that the player has begun, so that the quest page can tell afterwards whether its rare ability
/// was won.
/// </summary>
public sealed class TemporaryData : SceneSingleton<TemporaryData>
{
    /// <summary>The state of a quest before a battle. Only dungeons with rare abilities need it.</summary>
    public sealed class CheckQuestBeforeAfter(QuestData quest)
    {
        readonly bool m_isPrevAcquiredUniqueSubSkill = quest.IsAcquiredUniqueSubSkill();

        public QuestData Quest => quest;

        /// <summary>Whether the player has won the quest's rare ability since then.</summary>
        public bool CheckAfterAcquiredUniqueSubSkill => quest.Category == eQuestCategory.PremiumDungeon
            && !m_isPrevAcquiredUniqueSubSkill
            && QuestDataBase.Instance.GetDataFromId(quest.Id).IsAcquiredUniqueSubSkill();
    }

    public CheckQuestBeforeAfter? CheckQuest { get; private set; }
    public bool CheckAfterAcquiredUniqueSubSkill => CheckQuest?.CheckAfterAcquiredUniqueSubSkill == true;

    /// <summary>
    /// Called when a quest begins. If the player has just won a rare ability and plays again at once, that ability is
    /// still to be announced, so its quest stays.
    /// </summary>
    public void SetQuest(QuestData quest)
    {
        if (!CheckAfterAcquiredUniqueSubSkill) CheckQuest = new CheckQuestBeforeAfter(quest);
    }

    public void CheckQuestClear() => CheckQuest = null;
}
