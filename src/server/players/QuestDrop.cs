using kvo.api;

namespace kvo.server.players;

/// <summary>Something that an enemy drops.</summary>
public sealed class QuestDrop
{
    public string Rid = "";
    public int Count;

    public ResourceOrder Order => new(Rid, Count);
}
