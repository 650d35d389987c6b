namespace kvo.client;

/// <summary>
/// A manager that belongs to the first scene and outlives scene changes. If another scene brings a second copy, that
/// one is removed at once. To write one, derive with the own type and fill in <see cref="ActAwake"/>.
/// </summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    static T? s_instance;

    /// <summary>Null only before the first scene.</summary>
    public static T Instance => s_instance!;

    public static bool Exists => s_instance != null;

    protected sealed override void OnCreate()
    {
        if (s_instance != null)
        {
            Object.Destroy();
            return;
        }
        s_instance = (T)this;
        GameHost.AtEnd(static () => s_instance = null);
        Object.MakePersistent();
        ActAwake();
    }

    protected sealed override void OnDestroy()
    {
        ActDestroy();
        if (s_instance == this) s_instance = null;
    }

    protected virtual void ActAwake() { }

    protected virtual void ActDestroy() { }
}
