using kvo.api;

namespace kvo.client.player;

/// <summary>Runs in which units play the quest alone. Each costs a ticket besides the quest's cost.</summary>
public sealed partial class QuestData
{
    /// <summary>The name of the ticket in the wallet.</summary>
    public const string DelegationTicket = "quest_skip";

    public static long DelegationTickets =>
        cWalletManager.Instance.GetPossessCount(cWalletManager.Ticket, DelegationTicket);

    /// <summary>How much the player has of what the quest costs.</summary>
    public long Funds => ConsumptionItem?.GetPossNum() ?? UserData.Instance.Stamina;

    /// <summary>
    /// Whether the player has won the quest well enough to leave it to the units. A training has to be won only once,
    /// and special quests can't be left to them at all. A quest whose victories are counted anew keeps its stars, but
    /// has to be won again first.
    /// </summary>
    public bool IsMastered => Category != eQuestCategory.SpecialChallenge && IsClear
        && (EventDataBase.Instance.IsTrainingEventForChapter(Chapter) || Rank == QuestDataBase.MostStars);

    /// <summary>How many runs the player can pay for, as far as the quest can still be tried.</summary>
    public int MostRuns => mana == 0 ? 0 : (int)Math.Min(Math.Min(Funds / mana, DelegationTickets),
        Math.Clamp(TriesLeft ?? WireLimits.QuestRunsAtOnce, 0, WireLimits.QuestRunsAtOnce));
}
