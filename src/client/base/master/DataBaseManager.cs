using System.Collections;
using static kvo.database.MasterDataTables;

namespace kvo.database;

/// <summary>Finds, loads and keeps the master data. Everybody uses the same rows, so nobody may change them.</summary>
public sealed class DataBaseManager : SceneSingleton<DataBaseManager>
{
    readonly Dictionary<string, DataAsset?> m_cache = [];
    readonly Dictionary<string, List<(int Id, DataAsset Card)>> m_cacheSet = new()
    {
        [DATA_FOLDER_CARD_UNIT] = [],
        [DATA_FOLDER_CARD_BOM] = [],
        [DATA_FOLDER_CARD_ENEMY] = [],
    };

    /// <summary>
    /// How many times tables have been loaded. Look-ups that were built before the last time are built again.
    /// </summary>
    public int LoadCount { get; private set; }

    /// <summary>Loads the texts and settings that the title needs.</summary>
    public IEnumerator PreloadBeforeTitle()
    {
        Clear();
        yield return LoadTables(BeforeTitle);
        LoadCount++;
    }

    public IEnumerator Preload()
    {
        Clear();
        yield return LoadTables(Preloaded);
        yield return LoadCards<cUnitCard>(DATA_FOLDER_CARD_UNIT);
        yield return LoadCards<cUnitCard>(DATA_FOLDER_CARD_BOM);
        yield return LoadCards<cEnemyData>(DATA_FOLDER_CARD_ENEMY);
        LoadCount++;
    }

    /// <summary>Loads one table and calls back once. That happens at once if the table is loaded already.</summary>
    public IEnumerator LoadAsync<T>(string? dataAssetName, Action<T?> callback) where T : class
    {
        if (string.IsNullOrEmpty(dataAssetName))
        {
            callback(null);
            yield break;
        }
        if (m_cache.GetValueOrDefault(dataAssetName) == null) yield return LoadTable(dataAssetName);
        callback(m_cache.GetValueOrDefault(dataAssetName) as T);
    }

    /// <summary>A table that is loaded; null if it isn't, or if it is of another class.</summary>
    public T? LoadFromCache<T>(string dataAssetName) where T : class => m_cache.GetValueOrDefault(dataAssetName) as T;

    public List<(int Id, T? Card)> LoadFromCacheSet<T>(string setName) where T : class =>
        m_cacheSet.GetValueOrDefault(setName, []).ConvertAll(static entry => (entry.Id, entry.Card as T));

    public void Clear()
    {
        m_cache.Clear();
        foreach (var cards in m_cacheSet.Values) cards.Clear();
    }

    protected override void OnFirstFrame() => GeneralResourceLoader.Instance.AddCacheClearAction(Clear);

    protected override void ActDestroy()
    {
        if (GeneralResourceLoader.Exists) GeneralResourceLoader.Instance.RemoveCacheClearAction(Clear);
    }

    IEnumerator LoadTables(IEnumerable<MasterDataTable> tables)
    {
        yield return NeededContent.LoadFolder($"{MASTER_DATA_FOLDER}/{DATA_FOLDER}");
        foreach (var table in tables) yield return LoadTable(table.Name);
    }

    Routine? LoadTable(string name) =>
        GeneralResourceLoader.Instance.LoadAssetAsync<DataAsset>($"{MASTER_DATA_FOLDER}/{DATA_FOLDER}/{name}",
            asset => m_cache[name] = asset);

    IEnumerator LoadCards<T>(string folder) where T : cCharacterBase
    {
        yield return NeededContent.LoadFolder($"{MASTER_DATA_FOLDER}/{folder}");
        yield return GeneralResourceLoader.Instance.LoadAssetAll<T>($"{MASTER_DATA_FOLDER}/{folder}", card =>
        {
            if (card != null) m_cacheSet[folder].Add((card.id, card));
        });
    }
}
