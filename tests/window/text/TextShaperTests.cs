/*
 * Checks the advances and glyph rectangles that TextShaper gives for a letter and style, and when
 * it draws a letter anew. The tests share one static shaper, so glyphs it keeps can outlive a
 * single test. The last test also changes the global screen size and sets it back.
 */
using kvo.window.text;

namespace kvo.window.tests.text;

public class TextShaperTests
{
    static readonly TextShaper Shaper = new();

    /// <summary>
    /// Adds up single letters, so nothing that depends on neighbouring letters enters the sum.
    /// </summary>
    static float Width(string text, TextStyle style) => text.Sum(letter => Shaper.Advance(letter, style));

    [Theory]
    [InlineData("勝利！", 34f, 102f)]
    [InlineData("★→☆", 20f, 60f)]
    public void Japanese_letters_are_as_wide_as_their_size_in_both_fonts(string text, float size, float width) =>
        Assert.Equal(width, Width(text, new TextStyle(size, FontWeight.ExtraBold)));

    [Fact]
    public void Spacing_is_added_behind_every_letter()
    {
        var plain = new TextStyle(22f);
        // Three letters at -3 each make -9, so the last letter gets its spacing too.
        Assert.Equal(Width("ことば", plain) - 9f, Width("ことば", plain with { Spacing = -3f }));
    }

    [Fact]
    public void Letters_fill_their_font_size()
    {
        Assert.True(Shaper.TryGetGlyph('国', new TextStyle(100f), outline: false, out var glyph));

        Assert.InRange(glyph.Place.Height, 80f, 100f);
        Assert.InRange(glyph.Place.Y, -15f, 0f);
    }

    [Fact]
    public void An_outline_reaches_around_the_letter()
    {
        var style = new TextStyle(30f, Outline: 2f);
        Shaper.TryGetGlyph('A', style, outline: false, out var letter);
        Shaper.TryGetGlyph('A', style, outline: true, out var line);

        // An outline of 2 moves the left and top edges out by 2 and adds 2 on both sides, hence 4
        // to width and height.
        Assert.Equal(new Rect(letter.Place.X - 2f, letter.Place.Y - 2f, letter.Place.Width + 4f,
            letter.Place.Height + 4f), line.Place);
    }

    [Fact]
    public void A_space_has_a_width_and_no_picture()
    {
        Assert.True(Shaper.Advance(' ', new TextStyle(20f)) > 0f);
        Assert.False(Shaper.TryGetGlyph(' ', new TextStyle(20f), outline: false, out _));
    }

    [Fact]
    public void Letters_are_drawn_anew_when_the_size_of_the_screen_changes()
    {
        var size = Screen.Size;
        var before = SheetOf('国');
        Assert.Same(before, SheetOf('国'));
        Screen.Resize(1920, 1080);
        // Asks for the letter while the other size is in force, so the shaper meets the change
        // before the old size returns.
        SheetOf('国');
        Screen.Resize((int)size.X, (int)size.Y);
        Assert.NotSame(before, SheetOf('国'));

        static Texture SheetOf(char letter) =>
            Shaper.TryGetGlyph(letter, new TextStyle(20f), outline: false, out var glyph) ? glyph.Texture : null!;
    }
}
