namespace kvo.client;

/// <summary>
/// Base of look-ups of master data. To write one, derive with the own type and read the tables in <see cref="Init"/>.
/// That runs at the first use, and again after the tables were reloaded.
/// </summary>
public abstract class TableSingleton<T> : Singleton<T> where T : TableSingleton<T>, new()
{
    int m_loadCount = -1;

    public static new T Instance
    {
        get
        {
            var lookUps = Singleton<T>.Instance;
            if (DataBaseManager.Exists && DataBaseManager.Instance.LoadCount != lookUps.m_loadCount)
            {
                // The count is taken before the tables are read, because look-ups may use each other.
                lookUps.m_loadCount = DataBaseManager.Instance.LoadCount;
                lookUps.Init();
            }
            return lookUps;
        }
    }

    public abstract void Init();
}
