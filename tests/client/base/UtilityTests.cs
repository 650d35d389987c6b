/*
 * Checks small helpers that work without files or downloads, mostly at their limits: missing keys,
 * ties, empty lists and texts that can't be parsed.
 */
namespace kvo.client.tests;

public sealed class UtilityTests : ClientTest
{
    /// <summary>
    /// A unit is left only above 1024, so 1024 stays in bytes, while 1025 / 1024 is shown as 1.00
    /// KB.
    /// </summary>
    [Theory]
    [InlineData(1024, "1024.00 B")]
    [InlineData(1025, "1.00 KB")]
    [InlineData(1536, "1.50 KB")]
    [InlineData(1048576, "1024.00 KB")]
    [InlineData(1099511627776, "1024.00 GB")]
    public void File_sizes_are_shown_with_a_suitable_unit(double size, string text) =>
        Assert.Equal(text, cConstData.ToHumanReadableSize(size));

    /// <summary>
    /// A missing part still gets its separator once something stands before it, so 1, null, 2 gives
    /// two underscores in a row.
    /// </summary>
    [Fact]
    public void Missing_parts_of_a_key_leave_an_underscore_unless_they_come_first()
    {
        Assert.Equal("1__2", cDataUtl.MakeKeyString(1, null, 2));
        Assert.Equal("2", cDataUtl.MakeKeyString(null, 2));
        Assert.Equal("1_", cDataUtl.MakeKeyString(1, null));
    }

    [Fact]
    public void A_missing_key_gives_the_default_that_was_asked_for_first()
    {
        var map = new Dictionary<int, string?>();
        // The default of this call stays with the key, so the next call gets null and not "later".
        Assert.Null(cDataUtl.GetData(map, 1));
        Assert.Null(cDataUtl.GetData(map, 1, "later"));
    }

    [Theory]
    [InlineData("A/B/x.png", "A/C/B/y.png", true)]
    [InlineData("UI/Game/a.prefab", "ui/game/b.prefab", true)]
    [InlineData("A/B/x.png", "A/C/x.png", false)]
    public void Files_with_the_same_top_folder_and_the_same_last_folder_share_a_bundle(
        string one, string other, bool isSame)
    {
        // Only the top and the last folder count, and case doesn't: A/B and A/C/B match. A path
        // with a single folder has no bundle and gives null.
        Assert.Equal(isSame, AssetPath.Split(one)!.Value.Bundle == AssetPath.Split(other)!.Value.Bundle);
        Assert.Null(AssetPath.Split("A/x.png"));
        Assert.Equal(AssetPath.Split("UI/Game/a.prefab")!.Value.Bundle, AssetPath.BundleOfFolder("UI/Game"));
    }

    [Fact]
    public void Texts_with_wrong_placeholders_are_shown_unchanged()
    {
        Assert.Equal("3 日", MessageData.Format("{0} 日", 3));
        // One argument has index 0, so {1} refers to nothing and string.Format would throw. The
        // text is returned as it is.
        Assert.Equal("{1} 日", MessageData.Format("{1} 日", 3));
        Assert.Equal("}", MessageData.Format("}"));
    }

    [Fact]
    public void Of_equal_elements_the_first_one_is_the_smallest_and_the_largest()
    {
        (string Name, int Key)[] rows = [("a", 3), ("b", 5), ("c", 5), ("d", 3)];
        // b and c share the key 5, a and d the key 3. The earlier one wins, and an empty source
        // gives the default.
        Assert.Equal("b", cListUtl.GetMaxValueData(rows, static row => row.Key).Name);
        Assert.Equal("a", cListUtl.GetMinValueData(rows, static row => row.Key).Name);
        Assert.Equal(default, cListUtl.GetMaxValueData(rows[..0], static row => row.Key));
        Assert.Equal(default, cListUtl.GetMinValueData(new Dictionary<int, string>(), static row => row.Key));

        List<int> numbers = [5];
        // Returns how many were added: the first 4 is new, the second 4 and the 5 are already
        // there.
        Assert.Equal(1, cListUtl.AddUnique(numbers, [4, 4, 5]));
        Assert.Equal([5, 4], numbers);
    }

    /// <summary>
    /// Spaces around the number are accepted. 2147483648 is one more than an int can hold.
    /// </summary>
    [Theory]
    [InlineData(" 42 ", 42)]
    [InlineData("-7", -7)]
    [InlineData("4.2", -1)]
    [InlineData("2147483648", -1)]
    [InlineData("", -1)]
    [InlineData(null, -1)]
    public void A_text_that_is_no_whole_number_gives_the_default(string? text, int expected) =>
        Assert.Equal(expected, cDataUtl.ToInt(text, -1));
}
