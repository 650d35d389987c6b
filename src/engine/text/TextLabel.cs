using kvo.engine.ui;

namespace kvo.engine.text;

/// <summary>
/// A text on a canvas or in the world. It may hold marks: <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;u&gt;</c>,
/// <c>&lt;link=id&gt;</c>, <c>&lt;indent=10%&gt;</c> and <c>&lt;cspace=-3&gt;</c>; unknown ones are shown as written.
/// </summary>
public sealed class TextLabel : Graphic
{
    [Template] string m_text = "";
    [Template] float m_size = 20f;
    [Template] FontWeight m_weight;
    [Template] Align m_align = Align.Center;

    /// <summary>From line to line; 0 takes what the font asks for.</summary>
    [Template] float m_line;
    [Template] float m_spacing;
    [Template] float m_outline;
    [Template] Color m_outlineColor = Color.Black;
    [Template] bool m_wraps = true;
    [Template] bool m_plain;

    public TextLabel() => TakesTouches = false;

    public string Text
    {
        get => m_text;
        set => m_text = value;
    }

    /// <summary>The em square, in canvas units.</summary>
    public float Size
    {
        get => m_size;
        set => m_size = value;
    }

    public FontWeight Weight
    {
        get => m_weight;
        set => m_weight = value;
    }

    public Align Align
    {
        get => m_align;
        set => m_align = value;
    }

    public float LineHeight
    {
        get => m_line;
        set => m_line = value;
    }

    public float LetterSpacing
    {
        get => m_spacing;
        set => m_spacing = value;
    }

    public float Outline
    {
        get => m_outline;
        set => m_outline = value;
    }

    public Color OutlineColor
    {
        get => m_outlineColor;
        set => m_outlineColor = value;
    }

    /// <summary>Breaks lines that are wider than the rectangle.</summary>
    public bool Wraps
    {
        get => m_wraps;
        set => m_wraps = value;
    }

    /// <summary>Reads no marks: for every text that players have written.</summary>
    public bool IsPlain
    {
        get => m_plain;
        set => m_plain = value;
    }

    /// <summary>What the text takes as it stands now, also right after it was set.</summary>
    public Vector2 TextSize => Vector2.Zero;

    /// <summary>The id of the link under a point of the screen, or none.</summary>
    public string? LinkAt(Vector2 screenPoint) => null;

    protected override void Fill(DrawList list) { }
}
