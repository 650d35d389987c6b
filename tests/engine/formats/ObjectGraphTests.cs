/*
 * Checks the binary format for object graphs: values come back equal, the bytes match a stored
 * sample, and unsuitable or damaged input is refused with an InvalidDataException. Choices is the
 * graph that most of these tests share, with private fields, a nested class, an enum and an empty
 * list.
 */
using CsCheck;
using kvo.engine.formats;

namespace kvo.engine.tests.formats;

public class ObjectGraphTests
{
    enum eOrder { Up, Down }

    class Choice
    {
        List<Entry> m_entries = [];
        public static Choice Of(params Entry[] entries) => new() { m_entries = [.. entries] };
        public List<Entry> Entries => m_entries;

        public class Entry
        {
            public string m_key = "";
            public int m_priority;
            public eOrder m_order;
        }
    }

    /// <summary>
    /// Its field has the same name and type as the one in Choice, so only the class itself can tell
    /// the two apart.
    /// </summary>
    class OtherChoice
    {
        List<Choice.Entry> m_entries = [];
    }

    static readonly Dictionary<string, Choice> Choices = new()
    {
        ["Unit"] = Choice.Of(new() { m_key = "Level", m_order = eOrder.Down }, new() { m_key = "名", m_priority = -2 }),
        ["Empty"] = Choice.Of(),
    };

    /// <summary>
    /// The long string has 301 characters, more than a length of one byte can count.
    /// </summary>
    public static IEnumerable<TheoryDataRow<object>> Values => new object[]
    {
        1, true, "", "あ" + new string('x', 300), new List<int> { 3, -1 },
        new Dictionary<eOrder, int> { [eOrder.Down] = 7 }, Choices,
    }.Select(value => new TheoryDataRow<object>(value));

    [Theory, MemberData(nameof(Values), DisableDiscoveryEnumeration = true)]
    public void Values_can_be_written_and_read_back(object value)
    {
        // Reading gets the runtime type, because the value is declared only as object.
        object back = ObjectGraph.Read(value.GetType(), ObjectGraph.Write(value));
        Assert.Equivalent(value, back, strict: true);
    }

    [Fact]
    public void The_format_of_saved_choices_stays_the_same()
    {
        // A round trip would still pass if writer and reader changed together. The stored bytes
        // reveal such a change.
        string path = Path.Combine(AppContext.BaseDirectory, "formats", "samples", "choices.graph");
        Assert.Equal(File.ReadAllBytes(path), ObjectGraph.Write(Choices));
    }

    [Fact]
    public void Another_class_or_kind_is_refused()
    {
        byte[] choices = ObjectGraph.Write(Choices);
        Assert.Throws<InvalidDataException>(() => ObjectGraph.Read(typeof(Dictionary<string, OtherChoice>), choices));
        Assert.Throws<InvalidDataException>(() => ObjectGraph.Read(typeof(string), choices));
        Assert.Throws<InvalidDataException>(() => ObjectGraph.Read(typeof(int), ObjectGraph.Write("1")));
        Assert.Throws<InvalidDataException>(() => ObjectGraph.Read(typeof(bool), ObjectGraph.Write(1)));
    }

    [Fact]
    public void Damaged_bytes_give_a_value_or_an_InvalidDataException()
    {
        byte[] whole = ObjectGraph.Write(Choices);
        var type = typeof(Dictionary<string, Choice>);
        // Each shorter beginning has to be refused, down to no bytes at all.
        for (int length = 0; length < whole.Length; length++)
            Assert.Throws<InvalidDataException>(() => ObjectGraph.Read(type, whole[..length]));

        Gen.Select(Gen.Int[0, whole.Length - 1], Gen.Byte).Sample((place, value) =>
        {
            // The samples share the array, and CsCheck may run them in parallel, so each one
            // damages its own copy.
            byte[] damaged = [.. whole];
            damaged[place] = value;
            // A changed byte can still form a valid graph, so a result is accepted as well.
            // Another exception makes the sample fail.
            try { ObjectGraph.Read(type, damaged); }
            catch (InvalidDataException) { }
        }, iter: 5000);
    }
}
