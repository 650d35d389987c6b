/*
 * Checks where layout groups put their children and how objects fit their size to their content.
 * Each test shows a template, runs the layout through a frame or RunBelow, and then compares sizes
 * or the text that Corners makes of the children's places. The expected numbers rest on the square
 * letters of the base class, which are 20 wide and high here.
 */
using kvo.engine.text;

namespace kvo.engine.tests.ui;

public sealed class LayoutTests : ScreenTest
{
    /// <summary>The upper left corners of the children, relative to that of their parent.</summary>
    static string Corners(SceneObject parent) =>
        string.Join(" ", parent.Children.Where(static child => child.IsActive).Select(child =>
    {
        var rect = child.Place.Rect;
        var scale = child.Place.LocalScale;
        var place = child.Place.LocalPosition;
        // The rectangle is relative to the pivot and grows with the scale, so pivots of 0,0 and
        // 1,1 give comparable corners. Heights are subtracted from the parent's top, which makes
        // down positive.
        float left = place.X + rect.X * scale.X - parent.Place.Rect.X;
        float top = parent.Place.Rect.Top - place.Y - rect.Top * scale.Y;
        return $"{Math.Round(left)},{Math.Round(top)}";
    }));

    [Theory]
    [InlineData("RowLayout", "m_spacing = 10", "0,0 60,0 120,0")]
    [InlineData("RowLayout", "m_spacing = -20", "0,0 30,0 60,0")]
    [InlineData("RowLayout", "m_align = Center", "75,25 125,25 175,25")]
    [InlineData("ColumnLayout", "m_align = BottomRight", "250,-50 250,0 250,50")]
    [InlineData("GridLayout", "m_columns = 2", "0,0 50,0 0,50")]
    [InlineData("GridLayout", "m_cell = 120,30", "0,0 120,0 0,30")]
    public void Groups_place_their_children_in_sibling_order(string group, string setting, string expected)
    {
        // The hidden child must take no room. Centred, three widths of 50 leave 150 of 300, so the
        // row starts at 75.
        var box = Show($"""
            Box 300x100 at 0,0
              + {group}
                {setting}
              A 50x50 pivot 0,0
              Hidden 50x50 off
              B 50x50
              C 50x50 pivot 1,1
            """);
        Host.Frame();
        Assert.Equal(expected, Corners(box));
    }

    [Fact]
    public void A_list_grows_with_the_scale_and_the_texts_of_its_entries()
    {
        var list = Show("""
            List 200x10 at 0,0 pivot 0.5,1
              + ColumnLayout
                m_padding = {top = 5, bottom = 5}
              + FitContent
              Entry 200x40
              Text 100x10
                + TextLabel
                  m_text = "ああああああ"
                + FitContent
              Last 200x20
            """);
        Host.Frame();
        // A line has room for five letters of 20.
        Assert.Equal(5 + 40 + 40 + 20 + 5, list.Place.Size.Y);

        list.Children[0].Place.LocalScale = new Vector3(1, 0.5f, 1);
        list.Children[1].Get<TextLabel>()!.Text = "あ";
        // Lays out the list at once, without a frame. The scaled entry now counts 40 * 0.5 = 20,
        // and the text needs one line instead of two.
        Host.Layout.RunBelow(list);
        Assert.Equal(5 + 20 + 20 + 20 + 5, list.Place.Size.Y);
        Assert.Equal("0,5 0,25 0,45", Corners(list));
    }

    [Fact]
    public void A_label_can_fit_its_width_to_its_text()
    {
        var label = Show("""
            Label 10x10 at 0,0
              + TextLabel
                m_text = "あああ"
              + FitContent
                m_width = yes
            """);
        Host.Frame();
        Assert.Equal(new Vector2(60, 20), label.Place.Size);
        Assert.Equal(1, label.Get<TextLabel>()!.LineCount);
    }
}
