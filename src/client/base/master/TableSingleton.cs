namespace kvo.client;

/// <summary>
/// Look-ups of master data. To write one, derive with the own type and read the tables in <see cref="Init"/>: it runs
/// by itself at the first use, and again at the first use after the tables were loaded anew.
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
                // The count is taken before the work, because look-ups may ask each other.
                lookUps.m_loadCount = DataBaseManager.Instance.LoadCount;
                lookUps.Init();
            }
            return lookUps;
        }
    }

    public abstract void Init();
}
