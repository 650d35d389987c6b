/*
 * Gives each component type T one shared instance, kept in a static field per T. The first read of
 * Instance adds the component to the holder object of cSingletonManager, and OnCreate registers it
 * before running AwakeImpl. The manager is such a singleton too, but finds or makes its own
 * holder.
 */
namespace kvo.client;

/// <summary>
/// A component that exists once and is created at its first use, on an object that outlives scene changes.
/// </summary>
public abstract class cSingletonBehaviour<T> : Component where T : cSingletonBehaviour<T>
{
    static T? m_instance;

    public static T Instance => m_instance ??= Create();

    public static bool isInstanced => m_instance != null;

    protected abstract void AwakeImpl();

    protected override void OnCreate()
    {
        // A second copy stays on its object, but is neither registered nor set up by AwakeImpl.
        if (m_instance != null)
        {
            Log.Info("-----+++++");
            return;
        }
        Register((T)this);
        AwakeImpl();
    }

    protected override void OnDestroy()
    {
        Log.Info("OnDestroy()");
        m_instance = null;
    }

    static void Register(T instance)
    {
        m_instance = instance;
        // Static fields outlive a game, so the next one in this process must not get this
        // component.
        GameHost.AtEnd(static () => m_instance = null);
    }

    static T Create()
    {
        Log.Info($"cSingletonBehaviour.Create() : {typeof(T).Name}");
        // The manager can't use the other branch: reading its own Instance there would call Create
        // again without end.
        return typeof(T) == typeof(cSingletonManager)
            ? (T)(object)cSingletonManager.CreateInstance()
            : cSingletonManager.Instance.Object.GetOrAdd<T>();
    }
}

/// <summary>The object that holds all components of this kind.</summary>
public sealed class cSingletonManager : cSingletonBehaviour<cSingletonManager>
{
    const string HolderName = "SingletonContainer";

    public static cSingletonManager CreateInstance()
    {
        Log.Info("--- cSingletonManager.CreateInstance()");
        var found = SceneObject.FindAnywhere<cSingletonManager>(withInactive: true);
        if (found != null)
        {
            found.Object.MakePersistent();
            return found;
        }
        var holder = SceneObject.FindRoot("/" + HolderName) ?? new SceneObject(HolderName);
        holder.MakePersistent();
        return holder.Add<cSingletonManager>();
    }

    protected override void AwakeImpl()
    {
        Log.Info("--- cSingletonManager.AwakeImpl()");
        Object.MakePersistent();
    }
}
