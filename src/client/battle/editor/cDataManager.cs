namespace kvo.client.battle;

/// <summary>All records of a map that lie in the game's own store, by their kind.</summary>
public sealed class cDataManager : Singleton<cDataManager>
{
    static readonly Type[] c_classTypes =
    [
        typeof(oMapEntryContainerData), typeof(oMapLayoutData), typeof(oMapLayoutRefData), typeof(oMapLocationData),
        typeof(oMapObjectAddData), typeof(oMapObjectData), typeof(oMapPointAddData), typeof(oMapRouteContainerData),
        typeof(oMapStageData),
    ];

    readonly Dictionary<string, oParent> m_dict = [];

    public void Setup()
    {
        foreach (string name in c_classTypes.Select(static type => type.Name))
        {
            if (GameHost.Running.Assets.LoadBuiltIn<oParent>($"Data/{name}") is not { } records) continue;

            if (m_dict.Remove(name)) Log.Warning($"exchange. type:{name}");
            records.Init();
            m_dict[name] = records;
        }
    }

    public oParent? GetParent<T>() where T : DataAsset => m_dict.GetValueOrDefault(typeof(T).Name);

    public T? GetData<T>(params object[] args) where T : DataAsset
    {
        if (GetParent<T>() is { } records) return records.GetData<T>(args);

        Log.Error($"error : not exist. type:{typeof(T).Name}");
        return null;
    }
}

/// <summary>The records of one kind, by name.</summary>
public sealed class oParent : DataAsset
{
    string m_className = "";
    List<DataAsset> m_list = [];
    readonly Dictionary<string, DataAsset> m_dict = [];

    public oParent() { }

    public oParent(string className, IEnumerable<DataAsset> records) =>
        (m_className, m_list) = (className, [.. records]);

    /// <summary>Of several with one name the first counts.</summary>
    public void Init()
    {
        foreach (var record in m_list.Where(Life.IsAlive)) m_dict.TryAdd(record.Name, record);
    }

    public T? GetData<T>(params object[] args) where T : DataAsset =>
        m_dict.GetValueOrDefault($"{m_className}_{cDataUtl.MakeKeyString(args)}") as T;
}
