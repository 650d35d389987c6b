namespace kvo.client;

/// <summary>
/// A manager that stands in the first scene and outlives scene changes. The first one wins: a scene that brings
/// another copy loses it at its creation. To write one, derive with the own type and fill in <see cref="ActAwake"/>.
/// </summary>
public abstract class SceneSingleton<T> : Component where T : SceneSingleton<T>
{
    static T? s_instance;

    /// <summary>Empty only before the first scene, when nothing asks yet.</summary>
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
