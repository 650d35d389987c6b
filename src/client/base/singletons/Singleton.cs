namespace kvo.client;

/// <summary>An object that exists once and is created at its first use: data holders, tables, factories.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static T? s_instance;

    public static T Instance
    {
        get
        {
            if (s_instance != null) return s_instance;

            s_instance = new T();
            GameHost.AtEnd(static () => s_instance = null);
            return s_instance;
        }
    }

    /// <summary>Forgets the object. The next use creates a new one.</summary>
    public void Clear()
    {
        ActClear();
        s_instance = null;
    }

    protected virtual void ActClear() { }
}
