namespace kvo.engine.ui;

/// <summary>Free space along the four sides.</summary>
public sealed class Padding
{
    public int left;
    public int right;
    public int top;
    public int bottom;

    public int Horizontal => left + right;
    public int Vertical => top + bottom;
}
