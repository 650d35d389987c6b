namespace kvo.engine.ui;

/// <summary>Gives its object the size that its text, picture or laid-out children need.</summary>
public sealed class FitContent : Component
{
    [Template] bool m_width;
    [Template] bool m_height = true;

    public bool FitsWidth
    {
        get => m_width;
        set => m_width = value;
    }

    public bool FitsHeight
    {
        get => m_height;
        set => m_height = value;
    }
}
