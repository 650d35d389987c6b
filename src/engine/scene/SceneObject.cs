/*
 * Keeps the tree of a scene: an object's parent and children, the scene of a root, and the
 * components and routines it holds. SetParent moves an object: Detach takes it out of its old
 * parent or scene, then Join puts it under the new parent, or the host's scenes adopt it. The
 * changes made here are reported to the host, except those of templates, which no scene adopts.
 * Without a current host the tree still works, but new roots belong to no scene.
 */
using System.Collections;

namespace kvo.engine.scene;

/// <summary>
/// A named thing in a scene: a place, children in order, components in the order of adding.
/// Read <c>SceneObject.Search.cs</c> for finding, <c>SceneObject.Life.cs</c> for switching, copying and destroying.
/// </summary>
public sealed partial class SceneObject : IMortal
{
    readonly List<Component> m_components = [];
    readonly List<SceneObject> m_children = [];
    List<Routine>? m_routines;
    int m_routinesToSweep = 8;

    public SceneObject(string name, SceneObject? parent = null) : this(name, isTemplate: false)
    {
        if (parent != null)
        {
            // The parent's kind must be taken over before SetParent, because Join and the notes to
            // the host ask whether this is a template.
            IsTemplate = parent.IsTemplate;
            SetParent(parent);
        }
        else if (GameHost.Current is { } host) host.Scenes.Adopt(this);
        IsEffective = !IsTemplate && (parent?.IsEffective ?? true);
    }

    SceneObject(string name, bool isTemplate)
    {
        Name = name;
        IsTemplate = isTemplate;
        Place = new Placement(this);
    }

    /// <summary>Creates a template: its components get no hooks, and searches don't find it.</summary>
    public static SceneObject NewTemplate(string name) => new(name, isTemplate: true);

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public Placement Place { get; }
    public bool IsTemplate { get; private set; }

    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => m_children;
    public IReadOnlyList<Component> Components => m_components;

    internal List<SceneObject> ChildList => m_children;
    internal Scene? m_scene;

    public string Path => Parent == null ? "/" + Name : Parent.Path + "/" + Name;

    /// <summary>The object's place among its siblings: it decides layout and drawing.</summary>
    public int SiblingIndex
    {
        // Searches the parent's list, or for a root the scene's; 0 when the object has neither.
        get => Parent?.m_children.IndexOf(this) ?? m_scene?.IndexOf(this) ?? 0;
        set
        {
            if (Parent == null) return;

            Parent.m_children.Remove(this);
            // The object is already out of the list here, so the largest index is the last place:
            // with 3 siblings, 5 is clamped to 2.
            Parent.m_children.Insert(Math.Clamp(value, 0, Parent.m_children.Count), this);
            Parent.NoteTreeChange();
        }
    }

    /// <summary>
    /// Makes the object the last child of another. <paramref name="keepWorldPlace"/> says whether it stays where it is
    /// in the world, or keeps its place relative to the parent.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = false)
    {
        // The same parent again changes nothing, not even the order of siblings.
        if (parent == Parent && parent != null) return;
        // Starts at the new parent itself, so an object can't become its own parent either.
        // Nothing has changed yet when this throws.
        for (var above = parent; above != null; above = above.Parent)
            if (above == this)
                throw new ArgumentException($"{Path} can't become a child of its own child {parent!.Path}.");

        // The world place depends on the parent, so it must be read before Detach clears that.
        var (world, depth) = keepWorldPlace ? (Place.WorldMatrix, Place.WorldZ) : default;
        Detach();
        Parent = parent;
        if (parent != null) Join(parent);
        else if (!IsTemplate) GameHost.Current?.Scenes.Adopt(this);
        Place.MarkChanged();
        if (keepWorldPlace) Place.StandAt(world, depth);
        NoteTreeChange();
        RefreshEffective();
    }

    public T Add<T>() where T : Component => (T)Add(typeof(T));

    public Component Add(Type type)
    {
        var component = (Component)Activator.CreateInstance(type)!;
        // The component is in the list before its create hook runs, so the hook can already find
        // it on the object.
        Attach(component);
        if (!IsTemplate)
        {
            component.CallCreate();
            Refresh(component);
        }
        return component;
    }

    public T GetOrAdd<T>() where T : Component => Get<T>() ?? Add<T>();

    public Routine? StartRoutine(IEnumerator code)
    {
        if (!IsAlive || !IsEffective)
        {
            Log.Warning($"{Path} is switched off and can't start a routine.");
            return null;
        }
        return GameHost.Running.Routines.Start(this, code);
    }

    public void StopRoutines()
    {
        if (m_routines is not { } routines) return;

        // The field is emptied before the loop, so a routine added while others stop goes into a
        // new list and doesn't disturb this one.
        m_routines = null;
        foreach (var routine in routines) routine.Stop();
    }

    internal void AddRoutine(Routine routine)
    {
        m_routines ??= [];
        // Sweeps out finished routines only when the list has grown enough, so that adding stays
        // cheap. With 8 entries the next one triggers a sweep; if all 8 still run, the following
        // sweep waits for 16.
        if (m_routines.Count >= m_routinesToSweep)
        {
            m_routines.RemoveAll(static old => !old.IsRunning);
            m_routinesToSweep = Math.Max(8, m_routines.Count * 2);
        }
        m_routines.Add(routine);
    }

    internal void Attach(Component component)
    {
        component.Attach(this);
        m_components.Add(component);
    }

    void Join(SceneObject parent)
    {
        parent.m_children.Add(this);
        // A live object that gets a parent already destroyed is handed to the host as an orphan.
        if (!parent.IsAlive && !IsTemplate) GameHost.Current?.AddOrphan(this);
    }

    /// <summary>
    /// Leaves the object with neither parent nor scene. The old parent's list must be changed
    /// first, while Parent still points there.
    /// </summary>
    void Detach()
    {
        Parent?.m_children.Remove(this);
        m_scene?.Release(this);
        m_scene = null;
        Parent = null;
        NoteTreeChange();
    }

    void NoteTreeChange()
    {
        if (!IsTemplate) GameHost.Current?.NoteTreeChange();
    }

    public override string ToString() => Path;
}
