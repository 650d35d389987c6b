namespace kvo.engine.drawing;

/// <summary>Keeps all visible components in the one drawing order and lets them write the frame's list.</summary>
public sealed class DrawSystem
{
    readonly DrawScope m_scope = new();
    readonly List<DrawComponent> m_backToFront = [];
    readonly GameHost m_host;
    long m_knownTree = -1;

    internal DrawSystem(GameHost host) => m_host = host;

    internal List<Camera> Cameras { get; } = [];

    /// <summary>What the last frame shows; empty while nobody looks.</summary>
    public DrawList List { get; } = new();

    /// <summary>
    /// Whether a window or a test wants to see the frames. Otherwise nothing is drawn, which makes runs without a
    /// window fast.
    /// </summary>
    public bool IsWatched { get; set; }

    /// <summary>Copies what the screen shows; set by whoever has a graphics device.</summary>
    public IScreenCapture? ScreenCapture { get; set; }

    /// <summary>
    /// Copies what an area of the screen shows in this frame. The area is in pixels, with y up. Call this at the end of
    /// a frame. The copy is black if nothing is drawn.
    /// </summary>
    public Texture Capture(Rect area)
    {
        if (ScreenCapture is { } capture) return capture.Capture(area);

        int width = Math.Max(1, (int)area.Width);
        int height = Math.Max(1, (int)area.Height);
        return new Texture("screen", width, height, new byte[width * height * 4]);
    }

    /// <summary>Lists everything that is switched on, as it lies at this moment: the last one is in front.</summary>
    public IReadOnlyList<DrawComponent> ListBackToFront()
    {
        Sort();
        m_backToFront.Clear();
        m_scope.List(m_backToFront);
        return m_backToFront;
    }

    /// <summary>
    /// Whether a component of the last <see cref="ListBackToFront"/> lies in front of something that isn't drawn and
    /// counts as order 0 at a depth, such as a collider.
    /// </summary>
    public static bool IsInFront(DrawComponent component, float ofDepth) =>
        component.OuterKey >= DrawScope.Key(SortingLayer.Default, 0, ofDepth);

    /// <summary>Fills the list again, for pictures that are taken between two frames.</summary>
    public void Redraw()
    {
        Sort();
        List.Clear();
        if (Camera.Main is { } camera && camera.Background != Color.Black)
            List.AddQuad(Texture.White, camera.View, Vector2.Zero, Vector2.One, Matrix3x2.Identity,
                camera.Background.ToPremultiplied());
        m_scope.Draw(List);
        List.EndPart();
        List.Begin(null, -1, MaskUse.None);
    }

    internal void Run()
    {
        if (IsWatched) Redraw();
    }

    void Sort()
    {
        if (m_knownTree != m_host.TreeVersion)
        {
            m_knownTree = m_host.TreeVersion;
            m_scope.Clear();
            var scenes = m_host.Scenes.All;
            for (int i = 0; i < scenes.Count; i++)
                for (int j = 0; j < scenes[i].Roots.Count; j++) Collect(scenes[i].Roots[j], m_scope, null);
        }
        m_scope.Sort();
    }

    static void Collect(SceneObject from, DrawScope scope, IDrawRoot? root)
    {
        if (!from.IsEffective) return;

        var components = from.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (!components[i].IsEffective) continue;

            if (components[i] is DrawGroup group)
            {
                group.Scope.Clear();
                scope.Add(group);
                scope = group.Scope;
                // Orders inside a group only count there. That is also true for a canvas.
                root = null;
            }
            else if (components[i] is IDrawRoot canvas) root = canvas;
        }
        for (int i = 0; i < components.Count; i++)
        {
            if (!components[i].IsEffective) continue;

            if (components[i] is DrawComponent component) scope.Add(component, root);
            else if (components[i] is SpriteMask mask) scope.Add(mask);
        }
        var children = from.ChildList;
        for (int i = 0; i < children.Count; i++) Collect(children[i], scope, root);
    }
}
