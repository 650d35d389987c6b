namespace kvo.engine.ui;

/// <summary>The position of something in a larger rectangle.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

static class AlignExpand
{
    /// <summary>How much of the free space lies left of it and above it, from 0 to 1.</summary>
    public static Vector2 Share(this Align align) => new((int)align % 3 * 0.5f, (int)align / 3 * 0.5f);
}
