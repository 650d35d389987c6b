namespace kvo.client.flow;

/// <summary>Why the player can't enter a quest that is visible already.</summary>
static class QuestCondition
{
    /// <summary>
    /// The missing condition: the player's rank, or a character whom the quest is about. Null when nothing is missing.
    /// </summary>
    public static string? Missing(QuestData quest)
    {
        string? missing = quest.LacksRank ? $"プレイヤーLv {quest.NeedRank}" : MissingCharacter(quest);
        return missing == null ? null : cMessageExpand.GetText(eMessage.COMMON_CONDITIONS_TEXT, missing);
    }

    static string? MissingCharacter(QuestData quest) =>
        quest.LimitMemberId == 0 || UserData.Instance.GetPossUnitFromCardId(quest.LimitMemberId) != null ? null
            : GameDataFactory.Instance.GetUnitCard(quest.LimitMemberId, eBattleObjectType.Player)?.charaName ?? "";
}
