/*
 * Checks how TextLabel breaks, measures, aligns and draws text, and how it finds links in it.
 * ShowLabel makes a label of 100 by 200 from a template, and Drawn renders it and returns one
 * corner for each letter, which Lines turns into counts such as "5/2". The numbers rest on a font
 * in which a wide letter is 20 wide and a western one 10, at 100 pixels for each unit of the
 * world. In the break cases a line may thus end early to keep a word or a number whole, or to keep
 * a full stop off the start of the next line.
 */
using kvo.engine.tests.ui;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.tests.text;

public sealed class TextLabelTests : ScreenTest
{
    /// <summary>
    /// The settings are put into the template as they are, so a second one has to bring its own
    /// line break and four spaces. The text is set afterwards in code and needs no quoting.
    /// </summary>
    TextLabel ShowLabel(string text, string settings = "m_align = TopLeft")
    {
        var label = Show($"""
            Label 100x200 at 0,0
              + TextLabel
                {settings}
            """).Get<TextLabel>()!;
        label.Text = text;
        return label;
    }

    /// <summary>The drawn lines, by the height of their letters.</summary>
    string Lines(TextLabel label) =>
        string.Join("/", Drawn(label).GroupBy(static quad => MathF.Round(quad.Y, 3))
            .Select(static line => line.Count()));

    /// <summary>
    /// A letter has four vertices, of which the first is its lower left corner. Spaces are drawn as
    /// quads too and count as letters: "あいう abcdef" gives "4/6".
    /// </summary>
    List<Vector2> Drawn(TextLabel label)
    {
        Host.Frame();
        var list = new DrawList();
        label.Draw(list);
        var quads = new List<Vector2>();
        for (int i = 0; i < list.QuadCount; i++) quads.Add(list.Vertices[i * 4].Position);
        return quads;
    }

    // A line has room for five wide letters of 20.
    [Theory]
    [InlineData("あいうえおかき", "5/2")]
    [InlineData("あいうえお。かき", "4/4")]
    [InlineData("あいうえ「おか」", "4/4")]
    [InlineData("あいうえちょっと", "4/4")]
    [InlineData("あいうえ……お", "3/4")]
    [InlineData("あいう abcdef", "4/6")]
    [InlineData("あいう Lv 200", "4/6")]
    [InlineData("abcdefghijklmno", "10/5")]
    [InlineData("あい\n\nう", "2/1")]
    [InlineData("あいうえお　　か", "7/1")]
    [InlineData("値段は12,800円", "3/7")]
    [InlineData("extra-large", "6/5")]
    [InlineData("差は今回も-25", "5/3")]
    [InlineData("今日は鳥居へ行く", "3/5")]
    [InlineData("あかい鳥居が見える", "5/4")]
    public void Lines_break_by_the_rules_for_Japanese_and_western_texts(string text, string lettersPerLine) =>
        Assert.Equal(lettersPerLine, Lines(ShowLabel(text)));

    // Eight letters of 20 in a label of 100.
    [Theory, InlineData("m_shrinks = yes", 100f), InlineData("m_shrinks = no", 160f)]
    public void Letters_of_a_shrinking_label_become_smaller_until_the_text_fits(string setting, float width) =>
        Assert.Equal(width, ShowLabel("あいうえおかきく", settings: "m_wraps = no\n    " + setting).TextSize.X, 3);

    /// <summary>
    /// The text is 160 wide plus the gaps. Shrinking by 100/160 alone would leave the gaps over and
    /// end above the upper limit.
    /// </summary>
    [Fact]
    public void A_shrinking_label_takes_the_space_between_letters_into_account() =>
        Assert.InRange(ShowLabel("あいうえおかきく", settings: "m_wraps = no\n    m_shrinks = yes\n    m_spacing = 3")
            .TextSize.X, 90f, 101f);

    [Fact]
    public void The_size_is_known_right_after_the_text_was_set()
    {
        // Six letters need 120, so the sixth goes to a second line: 100 wide and 2 * 34 high. No
        // frame runs between setting and reading.
        var label = ShowLabel("あいうえおか", settings: "m_line = 34");
        Assert.Equal(new Vector2(100, 68), label.TextSize);
        label.Wraps = false;
        Assert.Equal(new Vector2(120, 34), label.TextSize);
        // A line break at the end opens a line that counts for the height although it is empty.
        label.Text = "あ\n";
        Assert.Equal(new Vector2(20, 68), label.TextSize);
    }

    /// <summary>
    /// The closing cspace returns to the outer -3, not to zero, hence 17 + 19 + 17. The indent is
    /// 6% of the label's width of 100. A colour by name is not known, so all 17 signs of that text
    /// are shown.
    /// </summary>
    [Theory]
    [InlineData("<u><link=\"https://a.example\">あい</link></u>う", 60f)]
    [InlineData("<cspace=-3>あ<cspace=-1>い</cspace>う", 17f + 19f + 17f)]
    [InlineData("<indent=-6%>あ", 14f)]
    [InlineData("<b>あ</b>", 20f + 30f + 40f)]
    [InlineData("1 < 2 <color=red>", 170f)]
    [InlineData("<color=#FF0000>あ</color><color=#00FF0080>い", 40f)]
    public void Marks_have_no_width_and_unknown_ones_are_shown_as_text(string text, float width) =>
        Assert.Equal(width, ShowLabel(text, settings: "m_wraps = no").TextSize.X, 3);

    // A digit and a comma are 10 wide, a wide letter 20.
    [Theory]
    [InlineData("999", 30f)]
    [InlineData("1000", 50f)]
    [InlineData("-1234567", 100f)]
    [InlineData("<color=#123456>あ</color>12800/500", 20f + 60f + 40f)]
    public void Numbers_get_commas_if_the_label_is_set_so(string text, float width) =>
        Assert.Equal(width, ShowLabel(text, settings: "m_wraps = no\n    m_commas = yes").TextSize.X, 3);

    [Fact]
    public void Plain_labels_show_marks_as_text()
    {
        // The mark u has no width in other labels. Here its 3 and 4 signs take 30 and 40.
        var label = ShowLabel("<u>あ</u>", settings: "m_plain = yes");
        Assert.Equal(20f + 30f + 40f, label.TextSize.X, 3);
    }

    [Fact]
    public void A_link_in_a_text_can_be_found_and_touched_at_its_place()
    {
        // The line breaks after the fifth letter, so the link continues in the second line.
        var label = ShowLabel("ああああ<link=news>いい</link>う");
        // Places are counted from the lower left of a screen 720 high, so the first line lies
        // between 700 and 720 and the second between 680 and 700.
        Assert.Equal("news", label.LinkAt(new Vector2(90, 710)));
        Assert.Equal("news", label.LinkAt(new Vector2(10, 690)));
        Assert.Null(label.LinkAt(new Vector2(30, 690)));
        // Behind the end of the second line there is no letter, and so no link.
        Assert.Null(label.LinkAt(new Vector2(90, 690)));

        Assert.Equal(label.Object, Host.Pointers.HitAt(new Vector2(90, 710)));
        // The label takes a touch only where a link is; elsewhere the touch is not caught by it.
        Assert.Null(Host.Pointers.HitAt(new Vector2(10, 710)));
    }

    [Theory]
    [InlineData(Align.TopLeft, 0f, 7.2f - 0.2f)]
    [InlineData(Align.Center, 0.4f, 7.2f - 1.1f)]
    [InlineData(Align.BottomRight, 0.8f, 7.2f - 2f)]
    public void Lines_are_aligned(Align align, float x, float y)
    {
        var label = ShowLabel("あ");
        label.Align = align;
        // The middle of the screen is zero in the world, so half its size is added to count from
        // the lower left. The letter is 0.2 high, which puts its lower corner at 7.2 - 0.2 for the
        // top line.
        var place = Drawn(label)[0] + new Vector2(6.4f, 3.6f);
        Assert.Equal(x, place.X, 3);
        Assert.Equal(y, place.Y, 3);
    }

    [Fact]
    public void A_text_in_the_world_is_centred_with_100_pixels_for_each_unit()
    {
        var label = new SceneObject("Damage").Add<TextLabel>();
        label.Place.Position = new Vector3(2, 1, 450);
        label.Text = "ああ";
        var letters = Drawn(label);
        // Two letters are 0.4 wide and 0.2 high around the point 2, 1, so the first begins at 1.8
        // and its lower edge is at 0.9.
        Assert.Equal(new Vector2(1.8f, 0.9f), letters[0]);
        Assert.Equal(new Vector2(2f, 0.9f), letters[1]);
    }
}
