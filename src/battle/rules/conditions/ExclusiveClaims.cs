namespace kvo.battle;

/// <summary>For each key the group that was first: its rivals may still follow, it may not come again.</summary>
public sealed class ExclusiveClaims
{
    readonly OrderedDictionary<int, int> m_groups = [];

    /// <summary>Null as long as nobody was there.</summary>
    public int? GetGroup(int key) => m_groups.TryGetValue(key, out int group) ? group : null;

    public void Claim(int key, int group) => m_groups.TryAdd(key, group);
}
