namespace kvo.battle;

/// <summary>
/// Remembers for each key the group that was first. Other groups may follow, but that one may not come again.
/// </summary>
public sealed class ExclusiveClaims
{
    readonly OrderedDictionary<int, int> m_groups = [];

    /// <summary>The first group; null if there was none.</summary>
    public int? GetGroup(int key) => m_groups.TryGetValue(key, out int group) ? group : null;

    public void Claim(int key, int group) => m_groups.TryAdd(key, group);
}
