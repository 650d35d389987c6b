namespace kvo.client.player;

/// <summary>
/// Remembers the quest that the player went into, so that its page can tell afterwards what he won there.
/// </summary>
public sealed class TemporaryData : SceneSingleton<TemporaryData>
{
    /// <summary>Remembers the quest before a battle. Only dungeons with rare abilities are of interest.</summary>
    public sealed class CheckQuestBeforeAfter(QuestData quest)
    {
        readonly bool m_isPrevAcquiredUniqueSubSkill = quest.IsAcquiredUniqueSubSkill();

        public QuestData Quest => quest;

        /// <summary>Whether the quest's rare ability has come in since then.</summary>
        public bool CheckAfterAcquiredUniqueSubSkill => quest.Category == eQuestCategory.PremiumDungeon
            && !m_isPrevAcquiredUniqueSubSkill
            && QuestDataBase.Instance.GetDataFromId(quest.Id).IsAcquiredUniqueSubSkill();
    }

    public CheckQuestBeforeAfter? CheckQuest { get; private set; }
    public bool CheckAfterAcquiredUniqueSubSkill => CheckQuest?.CheckAfterAcquiredUniqueSubSkill == true;

    public void SetQuest(QuestData quest) => CheckQuest = new CheckQuestBeforeAfter(quest);
    public void CheckQuestClear() => CheckQuest = null;
}
