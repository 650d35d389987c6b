/*
 * Feeds short outline texts with one mistake each to the reader and compares the report. The
 * reader doesn't throw by itself: it adds to the ContentErrors, and ThrowIfAny turns them into the
 * exception examined here.
 */
using kvo.content.art;
using kvo.content.art.outlines;

namespace kvo.content.tests.art;

public sealed class OutlineReaderTests
{
    [Theory]
    [InlineData("fill ink | M0,0H1", "shapes/a.txt:1: stands before the first part")]
    [InlineData("@ a\nfill inc | M0,0H1", "shapes/a.txt:2: \"inc\" is no colour")]
    [InlineData("@ a\nfill hair~shade | M0,0H1", "shapes/a.txt:2: \"shade\" mixes nothing")]
    [InlineData("@ a\nfill ink | M0,0Q1", "shapes/a.txt:2: \"M0,0Q1\" is no path")]
    [InlineData("@ a\nfill ink | M0,0H1\n  fill ink | M0,0H1", "shapes/a.txt:3: stands 2 steps deep")]
    [InlineData("@ a\nline ink | M0,0H1", "shapes/a.txt:2: ends too early; expected the width")]
    [InlineData("@ a\nblob ink | M0,0H1", "shapes/a.txt:2: \"blob\" is no outline")]
    [InlineData("@ a 10x10 slice 6 0 6 0", "shapes/a.txt:1: keeps more of its edges")]
    [InlineData("@ a flatt", "shapes/a.txt:1: \"flatt\" is no size; expected one like \"56x56\", flat or lamp")]
    public void An_error_names_file_line_and_expected_value(string text, string expected)
    {
        var errors = new ContentErrors();
        new OutlineReader(RecipeReader.ColorFields, errors).Read("shapes/a.txt", text);
        var told = Assert.Throws<ContentException>(errors.ThrowIfAny).Errors;
        // Exactly one error may come of one mistake; a second one caused by the first would fail
        // here.
        Assert.StartsWith(expected, Assert.Single(told).ToString());
    }
}
