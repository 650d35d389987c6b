namespace kvo.client;

public static class MasterData
{
    /// <summary>
    /// A preloaded table, or an empty one when the content lacks it, which the load has reported already.
    /// </summary>
    public static T Table<T>(string name) where T : class, new() =>
        DataBaseManager.Instance.LoadFromCache<T>(name) ?? new T();
}
