namespace kvo.client.home;

/// <summary>Remembers which pictures this machine has shown already, by number.</summary>
public abstract class ViewLog(cSaveUtl.SaveKind kind)
{
    readonly SortedSet<int> m_viewIds = [.. cSaveUtl.Load<List<int>>(kind) ?? []];

    public void Save() => cSaveUtl.Save<List<int>>([.. m_viewIds], kind);

    /// <summary>Remembers a picture. True when it is new.</summary>
    public bool AddViewId(int id) => m_viewIds.Add(id);

    /// <summary>Remembers pictures. True when any of them is new.</summary>
    // Any() would stop at the first new picture and forget the others.
    public bool AddViewId(IEnumerable<int> ids) => ids.Count(AddViewId) > 0;

    public bool IsViewed(int id) => m_viewIds.Contains(id);
    public int GetNewCount(IEnumerable<int> ids) => ids.Count(id => !IsViewed(id));
}
