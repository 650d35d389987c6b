using kvo.server.store;

namespace kvo.server.battles;

/// <summary>The recordings of battles. They are long, so they are stored separately from the players.</summary>
public sealed class BattleTexts(GameStore store)
{
    public const string Folder = "battle_logs/";

    public void Add(string name, long player, string text, long now) =>
        store.Run("insert into battle_texts (name, player, created_at, text) values ($0, $1, $2, $3)", name,
            player, now, text);

    public string? Find(string name) =>
        store.Find("select text from battle_texts where name = $0", row => row.GetString(0), name);

    public void Remove(string name) => store.Run("delete from battle_texts where name = $0", name);
}
