using System.Collections;

namespace kvo.client.quest;

/// <summary>
/// Base of the windows that ask before units play a quest alone. Each run costs a ticket besides the quest's cost. The
/// first units of the team walk on the spot until the player has decided.
/// </summary>
public abstract class DelegationWindow : WindowCreatePage
{
    const int FigureOrder = CanvasOrder.TopPopup + 1;

    [Template] TextLabel m_mainText = null!;
    [Template] CostViewDiv m_ticket = null!;
    [Template] CostViewDiv m_cost = null!;
    [Template] TextLabel m_useCost = null!;

    /// <summary>Lets the units walk out of the picture.</summary>
    [Template] TimelinePlayer m_team = null!;

    /// <summary>The places of the walking units, the first one in front.</summary>
    [Template] SceneObject[] m_walkers = [];
    Action<QuestData, int> m_decide = null!;

    protected QuestData Quest { get; private set; } = null!;

    /// <summary>How many times the units shall play the quest.</summary>
    protected abstract int Runs { get; }

    /// <param name="decide">Called with the quest, and how many times the units shall play it.</param>
    public virtual void Setup(QuestData quest, Action<QuestData, int> decide)
    {
        (Quest, m_decide) = (quest, decide);
        SetCanvasOrder(CanvasOrder.TopPopup);
        var item = quest.ConsumptionItem;
        string cost = item?.GetIconName() ?? cMessageExpand.GetText(eMessage.STAMINA);
        if (item is { IconPath: { } icon }) m_cost.SetIcon(icon);
        m_cost.SetName(cost);
        string ticket = cWalletManager.Instance.GetWalletName(cWalletManager.Ticket, QuestData.DelegationTicket) ?? "";
        m_ticket.SetName(ticket);
        m_mainText.Text = StartText(ticket, cost);
        AddStartOpenFunction(LetTeamWalk);
    }

    public void OnDecideButton()
    {
        if (!m_team.IsPlaying) StartRoutine(SetOff(Runs));
    }

    public void OnCancelButton() => Close();

    protected virtual string StartText(string ticket, string cost) =>
        cMessageExpand.GetText(eMessage.DELEGATE_START_TEXT, ticket, cost);

    protected void ShowCosts(int runs)
    {
        m_ticket.SetCost(QuestData.DelegationTickets, QuestData.DelegationTickets - runs);
        m_cost.SetCost(Quest.Funds, Quest.Funds - (long)runs * Quest.mana);
        cTextUtl.SetText(m_useCost, runs * Quest.mana);
    }

    IEnumerator SetOff(int runs)
    {
        m_team.Play();
        while (m_team.IsPlaying) yield return null;
        // The player may have cancelled while the units were leaving.
        if (!IsLeaving) m_decide(Quest, runs);
    }

    void LetTeamWalk()
    {
        var user = UserData.Instance;
        var deck = user.GetFormationData().Chosen;
        var team = deck.GetSlots().Select(user.GetPossUnitFromInvId).OfType<UnitBasisData>();
        foreach (var (unit, place) in team.Zip(m_walkers))
            GameDataFactory.Instance.LoadPlayerUnitSDAsyncToUI(unit.CharaId, place, FigureOrder, static figure =>
                figure.ChangeAnimation(CharacterState.GetData(CharacterState.Type.Move).animName, loop: true));
    }
}
