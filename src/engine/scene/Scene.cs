/*
 * Holds one scene's root objects in the order in which they joined.
 */
namespace kvo.engine.scene;

/// <summary>A set of root objects that come and go together.</summary>
public sealed class Scene(string name, bool isPersistent = false)
{
    readonly List<SceneObject> m_roots = [];

    public string Name => name;
    public bool IsPersistent => isPersistent;
    public IReadOnlyList<SceneObject> Roots => m_roots;

    internal int IndexOf(SceneObject root) => m_roots.IndexOf(root);

    internal void Add(SceneObject root)
    {
        root.m_scene = this;
        m_roots.Add(root);
    }

    /// <summary>
    /// Leaves root.m_scene pointing here; SceneList.Keep overwrites it by calling Add on the
    /// persistent scene right after.
    /// </summary>
    internal void Release(SceneObject root) => m_roots.Remove(root);
}
