using ServerData;

namespace kvo.client.player;

public sealed partial class UserData
{
    readonly FormationData m_formationData = new();

    public FormationData GetFormationData() => m_formationData;

    public void SetFormationData(IEnumerable<PlayerTeam> teams)
    {
        foreach (var team in teams)
            m_formationData.OverwriteDeckData(team.teamId, team.teamName, team.slots.slot, team.slots.bom);
    }

    /// <summary>Whether a unit stands in that deck, or in any when <paramref name="deckId"/> is below 1.</summary>
    public bool IsFormationSetted(int registIndex, bool isBom, int deckId)
    {
        IEnumerable<DeckData> decks = deckId < 1 ? m_formationData.All : [m_formationData.GetDeckData(deckId)];
        return decks.Any(deck => isBom ? deck.GetBom() == registIndex : deck.GetSlots().Contains(registIndex));
    }
}
