using kvo.client.shell;

namespace kvo.database;

/// <summary>Finds, loads and keeps the master data.</summary>
public sealed class DataBaseManager : SceneSingleton<DataBaseManager>
{
    /// <summary>Never loads: nothing when it isn't there or is something else.</summary>
    public T? LoadFromCache<T>(string dataAssetName) where T : class => throw new NotImplementedException();
}
