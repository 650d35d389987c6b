/*
 * Small tab-separated texts go through SheetReader.Read, which returns the tables in file order
 * and puts problems into the ContentErrors passed to it. Read doesn't throw for them; ThrowIfAny
 * does.
 */
using kvo.content.tables.sheets;

namespace kvo.content.tests.tables;

public sealed class SheetReaderTests
{
    [Fact]
    public void A_file_can_contain_several_tables_and_short_lines_end_with_empty_cells()
    {
        var errors = new ContentErrors();
        var sheets =
            SheetReader.Read("units.tsv", "id\tname\ttext\n1\tハル\n2\tスズ\tつよい\n\n# costumes\nid\tof\n7\t1\n", errors);

        errors.ThrowIfAny();
        Assert.Equal(["units", "units/costumes"], sheets.Select(sheet => sheet.Name));
        Assert.Equal(["ハル|", "スズ|つよい"], sheets[0].Rows.Select(row => $"{row["name"]}|{row["text"]}"));
        // Line counts from the top of the file, blank lines and headings included; the id 7 is
        // only equal by coincidence.
        Assert.Equal((7, "1"), (sheets[1].Rows[0].Line, sheets[1].Rows[0]["of"]));
    }

    [Theory]
    [InlineData("id\tname\n1\tハル\t3", "a.tsv:2: has 3 cells")]
    [InlineData("id\tname\tid\n1", "a.tsv:1: the column \"id\" stands here twice")]
    [InlineData("id\n1\n\nid\n2", "a.tsv:4: a further table begins with")]
    public void Errors_in_the_form_of_a_table_are_reported(string text, string expected)
    {
        var errors = new ContentErrors();
        SheetReader.Read("a.tsv", text, errors);
        var told = Assert.Throws<ContentException>(errors.ThrowIfAny).Errors;
        Assert.StartsWith(expected, Assert.Single(told).ToString());
    }
}
