namespace kvo.client.flow;

/// <summary>What the player lacks for a quest that he can see already.</summary>
static class QuestCondition
{
    /// <summary>Says what is missing: the player's own level, or a character whom the quest is about. Null when nothing
    /// is.</summary>
    public static string? Missing(QuestData quest)
    {
        string? missing = quest.LacksRank ? $"プレイヤーLv {quest.NeedRank}" : MissingCharacter(quest);
        return missing == null ? null : cMessageExpand.GetText(eMessage.COMMON_CONDITIONS_TEXT, missing);
    }

    static string? MissingCharacter(QuestData quest) =>
        quest.LimitMemberId == 0 || UserData.Instance.GetPossUnitFromCardId(quest.LimitMemberId) != null ? null
            : GameDataFactory.Instance.GetUnitCard(quest.LimitMemberId, eBattleObjectType.Player)?.charaName ?? "";
}
