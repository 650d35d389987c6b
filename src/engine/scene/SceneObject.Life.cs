namespace kvo.engine.scene;

public sealed partial class SceneObject
{
    // Used as a stack, because a hook may pass something on as well.
    static readonly List<SceneObject> s_passing = [];

    bool m_isActive = true;

    /// <summary>
    /// Whether the object exists. It is false as soon as the object is destroyed, but its data can be read until the
    /// end of the frame.
    /// </summary>
    public bool IsAlive { get; private set; } = true;

    /// <summary>The object's own switch; see <see cref="IsEffective"/> for the one that counts.</summary>
    public bool IsActive
    {
        get => m_isActive;
        set
        {
            if (m_isActive == value) return;

            m_isActive = value;
            NoteTreeChange();
            RefreshEffective();
        }
    }

    /// <summary>Whether the object is switched on, and everything above it too.</summary>
    public bool IsEffective { get; private set; }

    public void MakePersistent()
    {
        SetParent(null);
        GameHost.Current?.Scenes.Keep(this);
    }

    /// <summary>
    /// Copies the whole tree: references inside it point into the copy, template fields are taken over, name and active
    /// flag are kept. Creation hooks run parents first, then enable hooks.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null)
    {
        var copy = TreeCopier.Copy(this);
        copy.Settle(parent);
        copy.Wake();
        return copy;
    }

    /// <summary>
    /// Copies the roots of a scene. All of them are in their places before the first creation hook runs.
    /// </summary>
    internal static void CopyTogether(IReadOnlyList<SceneObject> templates)
    {
        var copies = templates.Select(TreeCopier.Copy).ToList();
        foreach (var copy in copies) copy.Settle(null);
        foreach (var copy in copies) copy.Wake();
    }

    /// <summary>Creates a copy that is a template as well, for templates that use others as parts.</summary>
    public SceneObject CopyAsTemplate() => TreeCopier.Copy(this);

    /// <summary>
    /// Destroys the object. That takes effect at once: no hook, routine, event, search or drawing finds it any more.
    /// The running method continues; destroy hooks come at the end of the frame.
    /// </summary>
    public void Destroy()
    {
        if (!IsAlive) return;

        var parent = Parent;
        MarkDestroyed();
        Detach();
        // The parent can be read until the end of the frame, for code that is still running.
        Parent = parent;
        GameHost.Current?.AddDestroyed(this);
    }

    /// <summary>Removes one component.</summary>
    public void Remove(Component component)
    {
        if (component.IsDestroyed || !m_components.Contains(component)) return;

        End(component);
        GameHost.Current?.AddDestroyed(component);
    }

    internal void Refresh(Component component) => component.Switch(
        IsAlive && IsEffective && component.Enabled && component.IsCreated && !component.IsDestroyed);

    /// <summary>Runs the destroy hooks, children after their parent.</summary>
    internal void CallDestroyHooks()
    {
        foreach (var component in m_components.ToArray()) component.CallDestroy();
        ForChildren(static child => child.CallDestroyHooks());
    }

    /// <summary>
    /// Separates the objects of a destroyed tree, so that a forgotten reference to one of them doesn't keep a whole
    /// scene with its pictures and music in memory.
    /// </summary>
    internal void LetGo()
    {
        foreach (var child in m_children) child.LetGo();
        m_children.Clear();
        m_components.Clear();
        Parent = null;
    }

    internal void RemoveDestroyed(Component component)
    {
        component.CallDestroy();
        m_components.Remove(component);
    }

    void RefreshEffective()
    {
        bool isEffective = !IsTemplate && IsAlive && m_isActive && (Parent?.IsEffective ?? true);
        if (IsEffective == isEffective) return;

        IsEffective = isEffective;
        if (!isEffective) StopRoutines();
        RefreshComponents();
        ForChildren(static child => child.RefreshEffective());
    }

    void Settle(SceneObject? parent)
    {
        MarkLiving();
        if (parent is { IsTemplate: true })
            throw new ArgumentException($"{Name} can't live under the template {parent.Path}.");

        Parent = parent;
        if (parent != null) Join(parent);
        else GameHost.Running.Scenes.Adopt(this);
        Place.MarkChanged();
        NoteTreeChange();
        // Creation hooks may start routines, so the objects have to count as enabled before.
        NoteEffective();
    }

    /// <summary>
    /// Components are enabled after all were created. Objects that move elsewhere when they are created take part too.
    /// </summary>
    void Wake()
    {
        int first = s_passing.Count;
        AddTree(s_passing);
        int end = s_passing.Count;
        for (int i = first; i < end; i++) s_passing[i].Create();
        for (int i = first; i < end; i++) s_passing[i].RefreshComponents();
        s_passing.RemoveRange(first, end - first);
    }

    void AddTree(List<SceneObject> parentsFirst)
    {
        parentsFirst.Add(this);
        foreach (var child in m_children) child.AddTree(parentsFirst);
    }

    void MarkLiving()
    {
        IsTemplate = false;
        foreach (var child in m_children) child.MarkLiving();
    }

    void NoteEffective()
    {
        IsEffective = m_isActive && (Parent?.IsEffective ?? true);
        foreach (var child in m_children) child.NoteEffective();
    }

    void Create()
    {
        for (int i = 0; i < m_components.Count && IsAlive; i++)
            if (!m_components[i].IsCreated) m_components[i].CallCreate();
    }

    void RefreshComponents()
    {
        for (int i = 0; i < m_components.Count; i++) Refresh(m_components[i]);
    }

    /// <summary>
    /// Passes something on to all children that are here now. Hooks that run meanwhile may remove or move some of them.
    /// </summary>
    void ForChildren(Action<SceneObject> call)
    {
        int first = s_passing.Count;
        s_passing.AddRange(m_children);
        int end = s_passing.Count;
        for (int i = first; i < end; i++) call(s_passing[i]);
        s_passing.RemoveRange(first, end - first);
    }

    void MarkDestroyed()
    {
        IsAlive = false;
        IsEffective = false;
        StopRoutines();
        foreach (var component in m_components.ToArray()) End(component);
        foreach (var child in m_children.ToArray())
            if (child.Parent == this) child.MarkDestroyed();
    }

    static void End(Component component)
    {
        component.Switch(false);
        component.IsDestroyed = true;
        component.ReleaseOwned();
    }
}
