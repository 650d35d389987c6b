using kvo.api;

namespace kvo.server.players;

/// <summary>A quest that was started. Its drops are settled from the start; the battle only tells which were picked up.</summary>
public sealed class QuestRun
{
    public string Txid = "";
    public int Quest;
    public int Deck;
    public long StartedAt;
    public ResourceOrder[] Drops = [];
    public ResourceOrder[] SubSkills = [];
    public int[] Menus = [];
    public string Rental = "";
}
