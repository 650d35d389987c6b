namespace kvo.client;

public static class MasterData
{
    /// <summary>
    /// A loaded table. If the content lacks it, an empty one takes its place; the missing table has been logged
    /// already.
    /// </summary>
    public static T Table<T>(string name) where T : class, new() =>
        DataBaseManager.Instance.LoadFromCache<T>(name) ?? new T();
}
