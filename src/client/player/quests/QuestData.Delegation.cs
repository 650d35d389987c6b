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

    public bool IsMastered =>
        m_row.IsMastered(ClearCount, Rank, EventDataBase.Instance.IsTrainingEventForChapter(Chapter));

    /// <summary>How many runs the player can pay for, as far as the quest can still be tried.</summary>
    public int MostRuns => mana == 0 ? 0 : (int)Math.Min(Math.Min(Funds / mana, DelegationTickets),
        Math.Clamp(TriesLeft ?? WireLimits.QuestRunsAtOnce, 0, WireLimits.QuestRunsAtOnce));
}
