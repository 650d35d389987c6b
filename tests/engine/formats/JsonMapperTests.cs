/*
 * Checks how records are turned into JSON and back, and how the reader treats input that does not
 * fit. Lamp holds one field for each kind of value, and Sample is the exact text expected for a
 * new Lamp. Unfitting values inside a well-formed record fall back to defaults, while broken texts
 * and unsuitable class names raise an exception.
 */
using System.Text.Json;
using kvo.engine.formats;

namespace kvo.engine.tests.formats;

public class JsonMapperTests
{
    enum eLamp { Paper, Ghost = 7 }

    class Base
    {
        /// <summary>
        /// The private field is what is written, under its own name and before the fields of the
        /// derived class. The property does not appear.
        /// </summary>
        int m_id = 3;
        public int Id => m_id;
    }

    /// <summary>
    /// The static field, the NonSerialized one, the date and the delegate are missing from Sample.
    /// Null values are written as empty ones: note as "", steps as [] and spare as a new Wick.
    /// </summary>
    class Lamp : Base
    {
        public static int Count = 5;
        public string name = "lamp";
        public string? note;
        public eLamp kind = eLamp.Ghost;
        public float rate = 0.1f;
        public long oil = 1L << 40;
        public bool lit = true;
        public Vector2 place = new(1.5f, -2);
        public int[]? steps;
        /// <summary>
        /// Only the second wick gets a $class entry, because its class differs from the element
        /// type.
        /// </summary>
        public List<Wick> wicks = [new() { length = 2 }, new SilkWick { length = 4, colour = "赤\n\"x\"" }];
        public Wick? spare;
        [NonSerialized] public int cached = 9;
        public DateTime? seenAt = DateTime.UnixEpoch;
        public Action? done;
    }

    class Wick
    {
        public int length = 1;
    }

    /// <summary>
    /// A null next is written as a default Chain one level deep, and there the field is left out,
    /// which ends the recursion.
    /// </summary>
    class Chain
    {
        public int length = 1;
        public Chain? next;
    }

    class SilkWick : Wick
    {
        public string colour = "";
    }

    const string Sample =
        """
        {"m_id":3,"name":"lamp","note":"","kind":7,"rate":0.1,"oil":1099511627776,"lit":true,
        "place":{"x":1.5,"y":-2},"steps":[],
        "wicks":[{"length":2},
        {"$class":"kvo.engine.tests.formats.JsonMapperTests+SilkWick","length":4,"colour":"赤\n\"x\""}],
        "spare":{"length":1}}
        """;

    [Fact]
    public void A_record_is_written_with_all_its_fields_and_read_back()
    {
        // The line breaks serve only the layout of the literal. The \n inside colour is a
        // backslash and a letter here and stays.
        string sample = Sample.ReplaceLineEndings("");
        Assert.Equal(sample, JsonMapper.Write(new Lamp()));
        Assert.Equal(sample, JsonMapper.Write(JsonMapper.Read<Lamp>(sample)));
    }

    [Fact]
    public void A_record_that_contains_its_own_class_is_written_without_end() =>
        Assert.Equal("""{"length":1,"next":{"length":1}}""", JsonMapper.Write(new Chain()));

    /// <summary>
    /// The expected text lists name, note, kind, Id, the number of steps and the number of wicks.
    /// Of two entries for m_id the last wins, and 5000000000 does not fit an int, so 3 stays.
    /// Elements of a wrong kind still count, but an object in place of the list gives an empty
    /// list.
    /// </summary>
    [Theory]
    [InlineData("""{}""", "lamp||Ghost|3|0|2")]
    [InlineData("""{"unknown":[{"a":[1]}],"m_id":4,"name":"x","m_id":5}""", "x||Ghost|5|0|2")]
    [InlineData("""{"name":null,"note":null,"steps":null,"wicks":null}""", "lamp||Ghost|3|0|2")]
    [InlineData("""{"name":7,"kind":"Paper","m_id":"5","steps":[1,2,"x"],"wicks":{"length":1}}""",
        "lamp||Paper|3|3|0")]
    [InlineData("""{"m_id":5000000000,"kind":0,"wicks":[{"$class":"SilkWick"},null,7]}""", "lamp||Paper|3|0|3")]
    public void Missing_values_and_values_of_another_kind_keep_their_defaults(string json, string expected)
    {
        var lamp = JsonMapper.Read<Lamp>(json);
        Assert.Equal(expected,
            $"{lamp.name}|{lamp.note}|{lamp.kind}|{lamp.Id}|{lamp.steps!.Length}|{lamp.wicks.Count}");
        Assert.NotNull(lamp.note);
        Assert.All(lamp.wicks, Assert.NotNull);
    }

    /// <summary>
    /// Lamp exists but is no Wick, so even a known class is refused where its type does not fit.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("[1]")]
    [InlineData("""{"name":"x" """)]
    [InlineData("""{"name":"x"} {}""")]
    [InlineData("""{"name":"\ud800"}""")]
    [InlineData("""{"wicks":[{"$class":"Lamp"}]}""")]
    [InlineData("""{"wicks":[{"$class":"System.IO.FileStream"}]}""")]
    public void Broken_texts_and_unknown_classes_are_refused(string json) =>
        Assert.ThrowsAny<JsonException>(() => JsonMapper.Read<Lamp>(json));
}
