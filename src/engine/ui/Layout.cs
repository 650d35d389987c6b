namespace kvo.engine.ui;

public static class Layout
{
    /// <summary>Lays out an object and everything below it at once, instead of at the end of the frame.</summary>
    public static void Now(SceneObject subtree) { }
}
