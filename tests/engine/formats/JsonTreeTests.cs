/*
 * Checks that a JSON tree keeps numbers, text and the order of keys when it is read and written.
 */
using System.Text.Json;
using kvo.engine.formats;

namespace kvo.engine.tests.formats;

public class JsonTreeTests
{
    /// <summary>
    /// 9007199254740993 is 2^53 + 1, which a double cannot hold, so whole numbers must not pass
    /// through one.
    /// </summary>
    [Theory]
    [InlineData("""{"b":1,"a":9007199254740993,"c":[true,null,2.0,1.5,1E+300,"é😀\\"],"d":{}}""")]
    [InlineData("-9223372036854775808")]
    [InlineData("[]")]
    public void A_JSON_tree_is_written_as_it_was_read(string json) =>
        Assert.Equal(json, JsonTree.Write(JsonTree.Read(json)));

    [Theory, InlineData(""), InlineData("{"), InlineData("1 2"), InlineData("""{"a":"\udc00"}""")]
    public void Broken_JSON_is_refused(string json) => Assert.ThrowsAny<JsonException>(() => JsonTree.Read(json));

    [Fact]
    public void A_replaced_value_keeps_its_place_in_the_text()
    {
        // The repeated key keeps its first place and takes its last value, 3.
        var map = (OrderedDictionary<string, object?>)JsonTree.Read("""{"first":1,"second":2,"first":3}""")!;
        map["third"] = 4;
        map["second"] = false;
        Assert.Equal("""{"first":3,"second":false,"third":4}""", JsonTree.Write(map));
    }
}
