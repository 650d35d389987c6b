namespace kvo.client.battle;

/// <summary>
/// The records of all maps, by kind, for tools. The game itself only loads those of one battle, so this store is empty
/// unless a tool fills it.
/// </summary>
public sealed class cDataManager : Singleton<cDataManager>
{
    public static readonly IReadOnlyList<Type> c_classTypes =
    [
        typeof(oMapEntryContainerData), typeof(oMapLayoutData), typeof(oMapLayoutRefData), typeof(oMapLocationData),
        typeof(oMapObjectAddData), typeof(oMapObjectData), typeof(oMapPointAddData), typeof(oMapRouteContainerData),
        typeof(oMapStageData),
    ];

    readonly Dictionary<string, oParent> m_dict = [];

    /// <param name="find">Finds the records of a kind; without it they come from the game's own store.</param>
    public void Setup(Func<Type, oParent?>? find = null)
    {
        foreach (var type in c_classTypes)
        {
            string name = type.Name;
            var found = find != null ? find(type) : GameHost.Running.Assets.LoadBuiltIn<oParent>($"Data/{name}");
            if (found is not { } records) continue;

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

/// <summary>The records of one kind, by the names of their files, such as "layout_3".</summary>
public sealed class oParent : DataAsset
{
    string m_className = "";
    List<DataAsset> m_list = [];

    /// <summary>
    /// The names of the records, in the same order: a record inside another one doesn't know its own name.
    /// </summary>
    List<string> m_names = [];
    readonly Dictionary<string, DataAsset> m_dict = [];

    public oParent() { }

    /// <param name="className">The text with which all names of this kind begin.</param>
    public oParent(string className, IReadOnlyCollection<(string Name, DataAsset Record)> records)
    {
        m_className = className;
        m_list = [.. records.Select(static entry => entry.Record)];
        m_names = [.. records.Select(static entry => entry.Name)];
    }

    /// <summary>Of several records with the same name the first one counts.</summary>
    public void Init()
    {
        for (int i = 0; i < m_list.Count; i++) m_dict.TryAdd(m_names[i], m_list[i]);
    }

    public T? GetData<T>(params object[] args) where T : DataAsset =>
        m_dict.GetValueOrDefault($"{m_className}_{cDataUtl.MakeKeyString(args)}") as T;
}
