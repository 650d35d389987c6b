namespace kvo.engine.ui;

/// <summary>Gives its object the size that its laid-out children, its text or its picture need.</summary>
public sealed class FitContent : Component, ILaidOut
{
    [Template] bool m_width;
    [Template] bool m_height = true;

    public bool FitsWidth => m_width;
    public bool FitsHeight => m_height;

    bool ILaidOut.Refresh()
    {
        if (Content is not { } content) return false;

        var wanted = content.SizeFor(m_width);
        var size = Place.Size;
        var fitting = new Vector2(m_width ? wanted.X : size.X, m_height ? wanted.Y : size.Y);
        // A difference of less than half a hundredth of a unit is ignored. Otherwise two sizes could change each other
        // forever because of rounding.
        if (Vector2.Abs(fitting - size) is { X: < 0.005f, Y: < 0.005f }) return false;

        Place.Size = fitting;
        return true;
    }

    IContentSized? Content => Get<LayoutGroup>() ?? Get<IContentSized>();
}
