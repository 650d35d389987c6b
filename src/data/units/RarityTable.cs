/*
 * Looks rarities up by id, by idName or by enum value, and lets callers enumerate the rows in
 * table order. The enum indexer goes through the name indexer, and both it and the id indexer end
 * in Missing when no row matches. That logs an error and still returns a row, so callers need no
 * null check.
 */
using System.Collections;
using kvo.engine.loop;

namespace kvo.database;

/// <summary>The rarities of units or of gear. An unknown one gives an empty row.</summary>
public sealed class RarityTable : IdTable<Rarity>, IEnumerable<Rarity>
{
    public int Count => table.Length;

    public Rarity this[int id] => GetData(id) ?? Missing($"存在しないレアリティID {id} が指定されました");

    public Rarity this[string name] =>
        table.FirstOrDefault(row => row.idName == name) ?? Missing($"存在しないレアリティ名が指定されました:{name}");

    /// <summary>
    /// Works only while the enum's member names equal the idName values letter for letter: SSR
    /// looks for the row named "SSR".
    /// </summary>
    public Rarity this[CharacterType.RarityType type] => this[type.ToString()];

    public IEnumerator<Rarity> GetEnumerator() => table.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// Creates a new row at each miss, with defaults such as maxLevel 1, so changing the result
    /// doesn't touch the table.
    /// </summary>
    static Rarity Missing(string text)
    {
        Log.Error(text);
        return new Rarity();
    }
}
