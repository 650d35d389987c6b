using kvo.engine.ui;

namespace kvo.engine.text;

/// <summary>
/// A text on a canvas or in the world. It may hold marks: <c>&lt;color=#RRGGBB&gt;</c>, <c>&lt;u&gt;</c>,
/// <c>&lt;link=id&gt;</c>, <c>&lt;indent=10%&gt;</c> and <c>&lt;cspace=-3&gt;</c>; unknown ones are shown as written.
/// See <c>TextLabel.Layout.cs</c> for lines, sizes and links, <c>TextLabel.Drawing.cs</c> for its quads.
/// </summary>
public sealed partial class TextLabel : Graphic
{
    [Template] string m_text = "";
    [Template] float m_size = 20f;
    [Template] FontWeight m_weight;
    [Template] Align m_align = Align.Center;

    /// <summary>The distance from line to line; 0 takes what the font asks for.</summary>
    [Template] float m_line;

    /// <summary>The free space behind every letter.</summary>
    [Template] float m_spacing;
    [Template] float m_outline;
    [Template] Color m_outlineColor = Color.Black;
    [Template] bool m_wraps = true;
    [Template] bool m_plain;

    /// <summary>
    /// Whether a line that is too wide gets smaller letters until it fits. That is useful for names, which players can
    /// make long. It has no effect on a text with line breaks.
    /// </summary>
    [Template] bool m_shrinks;

    /// <summary>
    /// Ignores marks that change the distance of letters. They were made for another font, and the letters of this one
    /// would overlap.
    /// </summary>
    [Template] bool m_even;

    /// <summary>Shows 12800 as 12,800, wherever whole numbers stand in the text.</summary>
    [Template] bool m_commas;

    /// <summary>The number of letters over which a text that is being written fades in.</summary>
    public const float SoftLetters = 3f;

    public TextLabel() => TakesTouches = false;

    public string Text
    {
        get => m_text;
        set
        {
            TimesSet++;
            if (m_text == value) return;

            m_text = value ?? "";
            m_isRead = false;
        }
    }

    /// <summary>
    /// How often the text was set, also to the same one. An animation of the text sees from it that somebody else has
    /// used the label.
    /// </summary>
    public int TimesSet { get; private set; }

    /// <summary>The size of the em square in canvas units.</summary>
    public float Size
    {
        get => m_size;
        set => Change(ref m_size, value);
    }

    public Align Align
    {
        get => m_align;
        set => m_align = value;
    }

    /// <summary>Whether lines break that are wider than the rectangle. In the world nothing is too wide.</summary>
    public bool Wraps
    {
        get => m_wraps;
        set => Change(ref m_wraps, value);
    }

    /// <summary>How many letters show while a text is being written; the last ones are still pale.</summary>
    public float Revealed { get; set; } = float.PositiveInfinity;

    /// <summary>Whether marks are shown as written: set it for every text that players have written.</summary>
    public bool IsPlain
    {
        get => m_plain;
        set
        {
            if (m_plain == value) return;

            m_plain = value;
            m_isRead = false;
        }
    }

    TextStyle Style => new(m_size * m_scale, m_weight, m_spacing);

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;

        field = value;
        m_isBroken = false;
    }
}
