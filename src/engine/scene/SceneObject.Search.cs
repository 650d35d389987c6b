namespace kvo.engine.scene;

public sealed partial class SceneObject
{
    /// <summary>Finds the first component of a class or interface on this object.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in m_components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        AddOwn(found);
        return found;
    }

    /// <summary>Finds the first component of a class or interface on this object or below it, depth first.</summary>
    public T? GetBelow<T>(bool withInactive = true) where T : class
    {
        if (!withInactive && !IsEffective) return null;
        if (Get<T>() is { } own) return own;

        foreach (var child in m_children)
            if (child.GetBelow<T>(withInactive) is { } found) return found;
        return null;
    }

    /// <summary>
    /// Lists all components of a class or interface on this object and below it, depth first, itself first.
    /// </summary>
    public List<T> GetAllBelow<T>(bool withInactive = true) where T : class
    {
        var found = new List<T>();
        AddAllBelow(found, withInactive);
        return found;
    }

    /// <summary>
    /// Fills a list that the caller keeps with all components of a class or interface on this object and below it.
    /// </summary>
    public void GetAllBelow<T>(List<T> found) where T : class
    {
        found.Clear();
        AddAllBelow(found, withInactive: true);
    }

    /// <summary>Finds the first component of a class or interface on this object or above it.</summary>
    public T? GetAbove<T>() where T : class
    {
        for (var at = this; at != null; at = at.Parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>
    /// Finds a child by name, or by a path of names such as "Title/Text"; a leading "/" begins at the root. Inactive
    /// ones count too.
    /// </summary>
    public SceneObject? Find(string path)
    {
        if (path.StartsWith('/')) return FindRoot(path);

        SceneObject? at = this;
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            at = at.Child(name);
            if (at == null) return null;
        }
        return at;
    }

    public T? Find<T>(string path) where T : class => Find(path)?.Get<T>();

    /// <summary>Finds the first object of that name at any depth below this one.</summary>
    public SceneObject? FindBelow(string name)
    {
        foreach (var child in m_children)
        {
            if (child.Name == name) return child;
            if (child.FindBelow(name) is { } found) return found;
        }
        return null;
    }

    SceneObject? Child(string name)
    {
        foreach (var child in m_children)
            if (child.Name == name) return child;
        return null;
    }

    /// <summary>Finds an object in all loaded scenes by its whole path, such as "/SingletonContainer/Sound".</summary>
    public static SceneObject? FindRoot(string path) => GameHost.Current?.Scenes.Find(path);

    /// <summary>
    /// Finds the first object of that name at any depth of all loaded scenes. Inactive ones count too.
    /// </summary>
    public static SceneObject? FindNamed(string name)
    {
        foreach (var scene in GameHost.Current?.Scenes.All ?? [])
            foreach (var root in scene.Roots)
                if ((root.Name == name ? root : root.FindBelow(name)) is { } found) return found;
        return null;
    }

    /// <summary>Finds the first component of a class or interface in any loaded scene.</summary>
    public static T? FindAnywhere<T>(bool withInactive = false) where T : class =>
        GameHost.Current?.Scenes.Find<T>(withInactive);

    /// <summary>Lists all components of a class or interface, in the order of scenes and trees.</summary>
    public static List<T> FindAllAnywhere<T>(bool withInactive = false) where T : class =>
        GameHost.Current?.Scenes.FindAll<T>(withInactive) ?? [];

    void AddOwn<T>(List<T> found) where T : class
    {
        foreach (var component in m_components)
            if (component is T wanted && !component.IsDestroyed) found.Add(wanted);
    }

    internal void AddAllBelow<T>(List<T> found, bool withInactive) where T : class
    {
        if (!withInactive && !IsEffective) return;

        AddOwn(found);
        foreach (var child in m_children) child.AddAllBelow(found, withInactive);
    }
}
