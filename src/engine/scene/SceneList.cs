using System.Collections;

namespace kvo.engine.scene;

/// <summary>
/// The loaded scenes. Objects made by code join the newest one; persistent ones live in a scene of their own.
/// </summary>
public sealed class SceneList
{
    readonly List<Scene> m_scenes = [];
    readonly Scene m_persistent = new("persistent", isPersistent: true);
    readonly RoutineScheduler m_routines;

    internal SceneList(RoutineScheduler routines)
    {
        m_routines = routines;
        m_scenes.Add(m_persistent);
    }

    /// <summary>
    /// Gives the root templates of a scene by its name. The program sets it before the first scene loads.
    /// </summary>
    public Func<string, IReadOnlyList<SceneObject>> Source { get; set; } =
        name => throw new InvalidOperationException($"No source gives the scene \"{name}\".");

    public IReadOnlyList<Scene> All => m_scenes;

    /// <summary>The scene that new root objects join.</summary>
    public Scene Newest => m_scenes[^1];

    public Scene? Get(string name) => m_scenes.Find(scene => scene.Name == name);

    /// <summary>
    /// Loads a scene, which takes at least one frame and can be waited for. Without <paramref name="adding"/> all other
    /// scenes end first.
    /// </summary>
    public Routine Load(string name, bool adding = false) => m_routines.Start(null, ExecLoad(name, adding));

    public Routine Unload(string name) => m_routines.Start(null, ExecUnload(name));

    internal void Adopt(SceneObject root)
    {
        if (root.m_scene == null) Newest.Add(root);
    }

    internal void Keep(SceneObject root)
    {
        root.m_scene?.Release(root);
        m_persistent.Add(root);
    }

    internal SceneObject? Find(string path)
    {
        var names = path.Split('/', 2, StringSplitOptions.RemoveEmptyEntries);
        foreach (var scene in m_scenes)
            foreach (var root in scene.Roots)
                if (root.Name == names[0])
                {
                    var found = names.Length == 1 ? root : root.Find(names[1]);
                    if (found != null) return found;
                }
        return null;
    }

    internal T? Find<T>(bool withInactive) where T : class
    {
        foreach (var scene in m_scenes)
            foreach (var root in scene.Roots)
                if (root.GetBelow<T>(withInactive) is { } found) return found;
        return null;
    }

    internal List<T> FindAll<T>(bool withInactive) where T : class
    {
        var found = new List<T>();
        foreach (var scene in m_scenes)
            foreach (var root in scene.Roots) root.AddAllBelow(found, withInactive);
        return found;
    }

    internal void EndAll()
    {
        foreach (var scene in m_scenes) End(scene);
        m_scenes.Clear();
    }

    IEnumerator ExecLoad(string name, bool adding)
    {
        yield return null;
        if (!adding)
        {
            foreach (var scene in m_scenes.Where(static scene => !scene.IsPersistent)) End(scene);
            m_scenes.RemoveAll(static scene => !scene.IsPersistent);
        }
        var templates = Source(name);
        m_scenes.Add(new Scene(name));
        SceneObject.CopyTogether(templates);
    }

    IEnumerator ExecUnload(string name)
    {
        yield return null;
        if (Get(name) is not { IsPersistent: false } scene) yield break;

        End(scene);
        m_scenes.Remove(scene);
    }

    static void End(Scene scene)
    {
        foreach (var root in scene.Roots.ToArray()) root.Destroy();
    }
}
