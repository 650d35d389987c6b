/*
 * Checks the strict mapper, which converts between kinds of values by registered functions and
 * reports a wrong kind with its path.
 */
using System.Text.Json;
using kvo.engine.formats;

namespace kvo.engine.tests.formats;

public class MemberMapperTests
{
    class Person
    {
        public string? id;
        public int? status;
        public List<Address>? addresses;
        /// <summary>
        /// The private setter does not keep the mapper from filling this property.
        /// </summary>
        public string Grade { get; private set; } = "none";
    }

    struct Address
    {
        public string formatted;
        public long[] codes;
    }

    /// <summary>
    /// The first conversion turns "7" into status 7, the second turns 42 into the id "42".
    /// </summary>
    readonly MemberMapper m_mapper = new MemberMapper()
        .Convert<string, int>(int.Parse)
        .Convert<long, string>(number => number.ToString());

    [Fact]
    public void Members_are_found_by_name_and_similar_kinds_of_values_are_converted()
    {
        // The unknown entry "more" is skipped, and Grade is written after the fields although it
        // came second.
        var person = m_mapper.Read<Person>(
            """{"id":42,"Grade":"1","status":"7","more":{},"addresses":[{"formatted":"a","codes":[1,2]}]}""")!;
        Assert.Equal("""{"id":"42","status":7,"addresses":[{"formatted":"a","codes":[1,2]}],"Grade":"1"}""",
            m_mapper.Write(person));
        Assert.Equal("""{"id":null,"status":null,"addresses":null,"Grade":"none"}""",
            m_mapper.Write(m_mapper.Read<Person>("{}")));
    }

    /// <summary>
    /// 3000000000 is a number but exceeds an int, which counts as a wrong kind too.
    /// </summary>
    [Theory]
    [InlineData("""{"addresses":{}}""", "Person.addresses")]
    [InlineData("""{"addresses":[{"codes":["x"]}]}""", "Person.addresses[0].codes[0]")]
    [InlineData("""{"status":3000000000}""", "Person.status")]
    public void A_value_of_a_wrong_kind_is_an_error_that_names_its_place(string json, string place) =>
        Assert.StartsWith(place, Assert.Throws<JsonException>(() => m_mapper.Read<Person>(json)).Message);
}
