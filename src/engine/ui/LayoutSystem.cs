namespace kvo.engine.ui;

/// <summary>Keeps canvases in front of the camera, and updates sizes and places that depend on others.</summary>
public sealed class LayoutSystem
{
    // The highest number of rounds. Sizes are calculated from the inside out, stretched ones from the outside in, so
    // two rounds are nearly always enough.
    const int MostRounds = 5;

    static readonly Comparison<(int Depth, Component Part)> DeepestFirst = static (left, right) =>
        right.Depth.CompareTo(left.Depth);

    readonly List<(int Depth, Component Part)> m_subtree = [];
    readonly List<(int Depth, Component Part)> m_sorted = [];
    long m_knownTree = -1;

    internal List<Canvas> Canvases { get; } = [];

    /// <summary>Every <see cref="ILaidOut"/>.</summary>
    internal List<Component> Parts { get; } = [];

    /// <summary>Lays out an object and everything below it at once, also while it is switched off.</summary>
    public void RunBelow(SceneObject top)
    {
        m_subtree.Clear();
        Collect(top, 0);
        m_subtree.Sort(DeepestFirst);
        Settle(m_subtree);
    }

    internal void FollowCamera()
    {
        foreach (var canvas in Canvases) canvas.Follow();
    }

    internal void Run()
    {
        FollowCamera();
        if (m_knownTree != GameHost.Running.TreeVersion) Sort();
        Settle(m_sorted);
    }

    static void Settle(List<(int Depth, Component Part)> parts)
    {
        for (int round = 0; round < MostRounds; round++)
        {
            bool hasChanged = false;
            for (int i = 0; i < parts.Count; i++) hasChanged |= ((ILaidOut)parts[i].Part).Refresh();
            if (!hasChanged) return;
        }
    }

    void Sort()
    {
        m_knownTree = GameHost.Running.TreeVersion;
        m_sorted.Clear();
        foreach (var part in Parts) m_sorted.Add((DepthOf(part), part));
        m_sorted.Sort(DeepestFirst);
    }

    /// <summary>An object's own size comes before the places of its children.</summary>
    static int DepthOf(Component part)
    {
        int depth = part is FitContent ? 1 : 0;
        for (var at = part.Object; at != null; at = at.Parent) depth += 2;
        return depth;
    }

    void Collect(SceneObject from, int depth)
    {
        var components = from.Components;
        for (int i = 0; i < components.Count; i++)
            if (components[i] is ILaidOut && components[i].Enabled && !components[i].IsDestroyed)
                m_subtree.Add((components[i] is FitContent ? depth + 1 : depth, components[i]));
        foreach (var child in from.ChildList)
            if (child.IsActive) Collect(child, depth + 2);
    }
}
