namespace kvo.client.flow;

/// <summary>
/// Why the player can't play a quest that is visible already. Some reasons make its buttons grey: see <see
/// cref="Refusal"/>. The other questions are asked in their order when the quest shall begin, in whatever way. Each of
/// them tells the player what is missing.
/// </summary>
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
        if (Missing(quest) is { } missing) return missing;
        if (quest.IsUnlocked) return null;
        if (quest.TriesLeft <= 0) return cMessageExpand.GetMessage(eMessage.QUEST_NO_TRIES_LEFT).title;
        if (!quest.Row.IsReleased) return cMessageExpand.GetMessage(eMessage.TERM_IS_ALREADY_END).title;

        // The levels of a boss have the same name, so the name wouldn't help.
        var opener = QuestDataBase.Instance.GetDataFromId(quest.Row.needQuestIndex);
        return opener.Name == quest.Name ? cMessageExpand.GetText(eMessage.QUEST_NEEDS_EASIER)
            : eMessage.QUEST_NEEDS_QUEST.OpenedBy(opener.Id);
    }

    /// <summary>What the player lacks to leave a quest to the units; null when nothing is missing.</summary>
    public static eMessage? MissingForUnits(QuestData quest) =>
        quest.Category == eQuestCategory.SpecialChallenge ? eMessage.QUEST_NO_DELEGATION
            : quest.Rank < cQuestData.MostStars && !EventDataBase.Instance.IsTrainingEventForChapter(quest.Chapter)
            ? eMessage.DELEGATION_DISABLE
            : QuestData.DelegationTickets == 0 ? eMessage.QUEST_DELEGATE_NOT_POSSESS_TICKET
            : quest.IsMastered ? null : eMessage.QUEST_DELEGATE_NEEDS_WIN;

    /// <summary>Why the player can't leave a quest to the units. Null when nothing is in the way.</summary>
    public static string? RefusalForUnits(QuestData quest) =>
        MissingForUnits(quest) is { } missing ? cMessageExpand.GetText(missing) : Refusal(quest);

    /// <summary>Whether the quest can still be played. It may have ended while it was on the screen.</summary>
    /// <param name="leave">Called when the player has read that it has ended.</param>
    public static bool IsOpen(QuestData quest, Action? leave)
    {
        if (!quest.IsWithinPlayableTerm) WindowPopupPage.Tell(eMessage.TERM_IS_ALREADY_END, leave);
        return quest.IsWithinPlayableTerm;
    }

    /// <summary>Whether the chosen team can play the quest this often, apart from the stamina.</summary>
    /// <param name="isAlone">Whether the units play without the player, each time for a ticket.</param>
    public static bool IsTeamReady(QuestData quest, int runs, bool isAlone = false)
    {
        var team = UserData.Instance.GetFormationData().Chosen;
        if (quest.TriesLeft <= 0) WindowPopupPage.Tell(eMessage.QUEST_NO_TRIES_LEFT);
        else if (isAlone && QuestData.DelegationTickets < runs)
            cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.SHORTAGE_GOLD));
        else if (quest.ConsumptionItem is { } key && !CanPay(quest, runs))
            WindowMessagePopupManager.OpenNotEnoughItem(CanvasOrder.Questions, key.GetIconName(), null);
        else if (team.IsEmpty()) WindowPopupPage.Tell(eMessage.QUEST_ALERT_DECK_EMPTY);
        else if (HoldsBorrowedUnit(team)) WindowPopupPage.Tell(eMessage.QUEST_START_WARNING_SAME_UNIT);
        else return true;

        return false;
    }

    /// <summary>Whether the player has the stamina for this many runs. If not, more is offered.</summary>
    /// <param name="retry">Called when the player has restored it.</param>
    public static bool HasStamina(QuestData quest, int runs, Action retry)
    {
        if (quest.IsConsumption || CanPay(quest, runs)) return true;

        WindowPurchaseStaminaConfirmPage.Open(retry, CanvasOrder.TopPopup, CanvasOrder.TopPopup);
        return false;
    }

    static bool CanPay(QuestData quest, int runs) => quest.Funds >= (long)quest.mana * runs;

    /// <summary>Whether the borrowed unit is in the team already. Nobody can be in a team twice.</summary>
    static bool HoldsBorrowedUnit(DeckData team) =>
        UserData.Instance.FriendState is { SelectedFriend: not null, SelectedRentalUnit: { } borrowed }
        && team.ContainsUnitCard(borrowed.CharaId);

    static string? MissingCharacter(QuestData quest) =>
        quest.LimitMemberId == 0 || UserData.Instance.GetPossUnitFromCardId(quest.LimitMemberId) != null ? null
            : GameDataFactory.Instance.GetUnitCard(quest.LimitMemberId, eBattleObjectType.Player)?.charaName ?? "";
}
