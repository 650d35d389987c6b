using kvo.engine.text;
using Glyph = kvo.engine.drawing.Glyph;
using TextStyle = kvo.engine.drawing.TextStyle;

namespace kvo.window.text;

/// <summary>
/// The letters of M PLUS 1, and of BIZ UDPGothic where the first font lacks them. Neither a display nor a device is
/// needed: sizes come from the files, and pictures are drawn when they are first needed.
/// </summary>
public sealed class TextShaper : ITextShaper
{
    readonly record struct Letter(int Character, FontWeight Weight, float Size);

    readonly record struct PictureKey(Letter Letter, float Outline);

    readonly record struct Picture(Texture? Texture, int X, int Y, int Left, int Top, int Width, int Height);

    /// <summary>With more sheets than this, all letters are drawn anew: most of them aren't shown any more.</summary>
    const int MostSheets = 8;

    /// <summary>
    /// The shortest time between two such renewals. A large screen may need more sheets than that for one frame.
    /// </summary>
    const int FramesOfSheets = 5 * 60 * Clock.FramesPerSecond;

    /// <summary>The fonts of each weight, which all games of a process share.</summary>
    static readonly Lazy<FontFace[][]> Fonts = new(ReadFonts);

    // The fonts are read when the shaper is made, which another thread does while the window opens. If the first text
    // read them, the window would stand still meanwhile, and the game would begin even without one of the files.
    readonly FontFace[][] m_faces = Fonts.Value;
    readonly Dictionary<Letter, float> m_advances = [];
    readonly Dictionary<PictureKey, Picture> m_pictures = [];
    readonly List<GlyphSheet> m_sheets = [];
    float m_scale;
    long m_firstFrame;

    public float Ascent(in TextStyle style) => m_faces[(int)style.Weight][0].Ascent * style.Size;

    public float Descent(in TextStyle style) => m_faces[(int)style.Weight][0].Descent * style.Size;

    // Hot: every letter of every text that changes.
    public float Advance(int character, in TextStyle style)
    {
        var letter = new Letter(character, style.Weight, style.Size);
        if (!m_advances.TryGetValue(letter, out float advance))
        {
            var (face, glyph) = Find(letter);
            advance = m_advances[letter] = face.Advance(glyph, style.Size);
        }
        return advance + style.Spacing;
    }

    public bool Knows(int character) =>
        Array.Exists(m_faces[0], face => face.Find(character) != null);

    public bool TryGetGlyph(int character, in TextStyle style, bool outline, out Glyph glyph)
    {
        float scale = Screen.Scale;
        if (scale != m_scale || m_sheets.Count > MostSheets && Clock.Frame - m_firstFrame > FramesOfSheets) Forget();
        var letter = new Letter(character, style.Weight, MathF.Max(1f, MathF.Round(style.Size * scale)));
        var key = new PictureKey(letter, outline ? style.Outline * scale : 0f);
        if (!m_pictures.TryGetValue(key, out var picture)) picture = m_pictures[key] = Draw(key);
        if (picture.Texture is not { } texture)
        {
            glyph = default;
            return false;
        }
        // Pixels are whole numbers, but sizes on an enlarged screen may not be.
        float unit = style.Size / letter.Size;
        glyph = new Glyph(texture,
            new Rect(picture.Left * unit, -(picture.Top + picture.Height) * unit, picture.Width * unit,
                picture.Height * unit),
            new Vector2(picture.X, picture.Y) / texture.Width,
            new Vector2(picture.X + picture.Width, picture.Y + picture.Height) / texture.Width);
        return true;
    }

    /// <summary>
    /// Starts with empty sheets. This is needed when the screen changes its size, because all letters change theirs.
    /// </summary>
    void Forget()
    {
        m_pictures.Clear();
        m_sheets.Clear();
        m_scale = Screen.Scale;
        m_firstFrame = Clock.Frame;
    }

    Picture Draw(PictureKey key)
    {
        var (face, glyph) = Find(key.Letter);
        var coverage = face.Rasterize(glyph, key.Letter.Size, out int left, out int top, out int width, out int height);
        if (coverage.Length == 0) return default;

        if (key.Outline > 0f)
        {
            coverage = Outline.Grow(coverage, width, height, key.Outline, out int margin);
            left -= margin;
            top -= margin;
            width += margin * 2;
            height += margin * 2;
        }
        if (m_sheets.Count == 0 || !m_sheets[^1].TryAdd(coverage, width, height, out int x, out int y))
        {
            m_sheets.Add(new GlyphSheet(m_sheets.Count));
            if (!m_sheets[^1].TryAdd(coverage, width, height, out x, out y)) return default;
        }
        return new Picture(m_sheets[^1].Texture, x, y, left, top, width, height);
    }

    /// <summary>
    /// Finds the first font that has the letter. If none has it, the empty box of the first font is used.
    /// </summary>
    (FontFace Face, int Glyph) Find(Letter letter)
    {
        var faces = m_faces[(int)letter.Weight];
        foreach (var face in faces)
            if (face.Find(letter.Character) is { } glyph) return (face, glyph);
        return (faces[0], 0);
    }

    static FontFace[][] ReadFonts()
    {
        var boldFallback = Load("BIZUDPGothic-Bold.ttf");
        return
        [
            [Load("Mplus1-Medium.otf"), Load("BIZUDPGothic-Regular.ttf")],
            [Load("Mplus1-ExtraBold.otf"), boldFallback],
            [Load("Mplus1-Black.otf"), boldFallback],
        ];
    }

    static FontFace Load(string name) => new(File.ReadAllBytes(FontFiles.PathOf(name)));
}
