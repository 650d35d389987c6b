namespace kvo.client;

public static class cObjUtl
{
    public static T FindOrAddComponent<T>(SceneObject obj0) where T : Component => obj0.GetOrAdd<T>();

    /// <summary>Shows or hides a component's object. The component may be null.</summary>
    public static void SetActiveExpand(Component? comp, bool isActive)
    {
        if (Life.IsAlive(comp)) comp.Object.IsActive = isActive;
    }
}
