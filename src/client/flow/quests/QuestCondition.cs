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

    /// <summary>Why the player can't begin a quest that was opened before. Null when nothing is in the way.</summary>
    public static string? Refusal(QuestData quest)
    {
        if (quest.IsUnlocked) return null;
        if (Missing(quest) is { } missing) return missing;
        if (quest.TriesLeft <= 0) return cMessageExpand.GetMessage(eMessage.QUEST_NO_TRIES_LEFT).title;
        if (!quest.Row.IsReleased) return cMessageExpand.GetMessage(eMessage.TERM_IS_ALREADY_END).title;

        // The levels of a boss have the same name, so the name wouldn't help.
        var opener = QuestDataBase.Instance.GetDataFromId(quest.Row.needQuestIndex);
        return opener.Name == quest.Name ? cMessageExpand.GetText(eMessage.QUEST_NEEDS_EASIER)
            : eMessage.QUEST_NEEDS_QUEST.OpenedBy(opener.Id);
    }

    static string? MissingCharacter(QuestData quest) =>
        quest.LimitMemberId == 0 || UserData.Instance.GetPossUnitFromCardId(quest.LimitMemberId) != null ? null
            : GameDataFactory.Instance.GetUnitCard(quest.LimitMemberId, eBattleObjectType.Player)?.charaName ?? "";
}
