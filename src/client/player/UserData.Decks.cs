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

    /// <summary>Whether a unit is part of that deck, or of any deck if <paramref name="deckId"/> is below 1.</summary>
    // Hot: every icon that scrolls by.
    public bool IsFormationSetted(int registIndex, bool isBom, int deckId)
    {
        if (deckId >= 1) return m_formationData.GetDeckData(deckId).Has(registIndex, isBom);

        foreach (var deck in m_formationData.All)
            if (deck.Has(registIndex, isBom)) return true;
        return false;
    }
}
