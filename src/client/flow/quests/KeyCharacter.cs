namespace kvo.client.flow;

/// <summary>Some quests are about one character, whom the player has to know.</summary>
static class KeyCharacter
{
    public static bool IsMissing(QuestData quest) =>
        quest.LimitMemberId != 0 && UserData.Instance.GetPossUnitFromCardId(quest.LimitMemberId) == null;

    public static string Condition(QuestData quest)
    {
        var card = GameDataFactory.Instance.GetUnitCard(quest.LimitMemberId, eBattleObjectType.Player);
        return cMessageExpand.GetMessage(eMessage.COMMON_CONDITIONS_TEXT, card?.charaName ?? "").message;
    }
}
