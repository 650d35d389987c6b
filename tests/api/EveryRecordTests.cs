/*
 * Compares KvoSerializer with the platform's JSON code on random records of each type in
 * Samples.Records. One test writes whole records, compares the JSON with that of JsonSerializer
 * and reads it back. The other damages the JSON and expects KvoSerializer to accept or refuse it
 * just as PlatformReading does. Both use fixed seeds, so a failure comes back on the next run.
 */
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.api.tests;

public class EveryRecordTests
{
    /// <summary>
    /// The platform's own serialiser, with the settings of the wire: fields only, without those of the base classes.
    /// </summary>
    static readonly JsonSerializerOptions Platform = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver
        {
            Modifiers =
            {
                type =>
                {
                    // The list is copied first, because removing from it while it is enumerated
                    // would throw.
                    foreach (JsonPropertyInfo property in type.Properties.Where(
                        one => one.AttributeProvider is not FieldInfo).ToArray())
                        type.Properties.Remove(property);
                },
            },
        },
    };

    [Fact]
    public void Every_record_is_written_as_by_the_platform_and_read_back()
    {
        Random random = new(1);
        // With no records the loop would pass without checking anything.
        Assert.NotEmpty(Samples.Records);
        foreach (Type type in Samples.Records)
        {
            object record = Samples.Make(type, random);
            byte[] json = Write(record);

            // DeepEquals ignores the order of keys, so replies and requests may order theirs
            // differently from the platform; other records must match letter by letter.
            string platform = JsonSerializer.Serialize(record, type, Platform);
            if (record is Reply or RequestBasic)
                Assert.True(JsonNode.DeepEquals(JsonNode.Parse(platform), JsonNode.Parse(json)), platform);
            else Assert.Equal(platform, Encoding.UTF8.GetString(json));

            // Records are compared by writing them again, which needs no equality of their own.
            Assert.Equal(json, Write(KvoSerializer.Deserialize(type, json)!));
        }
    }

    /// <summary>Bytes are changed, removed, repeated and replaced by parts of JSON.</summary>
    [Fact]
    public void A_damaged_record_is_read_or_refused_as_by_the_platform()
    {
        Random random = new(2);
        int read = 0;
        for (int i = 0; i < 30_000; i++)
        {
            Type type = Samples.Records[i % Samples.Records.Length];
            byte[] json = Damage(Write(Samples.Make(type, random)), random);

            string? expected = Result(() => PlatformReading.Read(type, json));
            // The damaged JSON is part of both sides so that a failure shows it. Latin1 turns each
            // byte into one character, even where the bytes are no valid UTF-8.
            Assert.Equal((Encoding.Latin1.GetString(json), expected),
                (Encoding.Latin1.GetString(json), Result(() => KvoSerializer.Deserialize(type, json))));
            if (expected is not null) read++;
        }

        // If nearly all records were refused, or nearly none, the comparison would prove little;
        // between 10 and 90 percent must be readable.
        Assert.InRange(read, 3_000, 27_000);
    }

    /// <summary>What was read, as JSON; nothing if it was refused.</summary>
    static string? Result(Func<object?> read)
    {
        try
        {
            // A record that is null gives the word "null", which keeps it apart from a refusal. An
            // exception other than JsonException is no refusal and fails the test.
            return read() is { } record ? Encoding.UTF8.GetString(Write(record)) : "null";
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static byte[] Damage(byte[] json, Random random)
    {
        string[] pieces =
        [
            "null", "true", "{", "}", "[", "]", "\"", ",", ":", "-", "+", "0", ".0", "1e999", "99999999999999999999",
            "\\", "\\/", "\\u12", "\\ud800", "\\ud83d\\ude00", "\xff", "\xe3", "\t", " ", "\r\n",
            "{\"status\":", "\"new\":{\"a\":[1.5e3,\"\\n\",{}],\"b\":[]},",
        ];
        List<byte> damaged = [.. json];
        for (int faults = random.Next(1, 4); faults > 0 && damaged.Count > 0; faults--)
        {
            int at = random.Next(damaged.Count);
            // The upper bound is exclusive: with 10 bytes left the length is 0 to 9, and 0 leaves
            // the record as it was.
            int length = random.Next(Math.Min(20, damaged.Count - at));
            switch (random.Next(4))
            {
                case 0: damaged[at] = (byte)random.Next(256); break;
                case 1: damaged.RemoveRange(at, length); break;
                case 2: damaged.InsertRange(at, damaged.GetRange(at, length)); break;
                // Latin1 keeps "\xff" a single byte, which is invalid in UTF-8; encoded as UTF-8
                // it would become two valid ones.
                default: damaged.InsertRange(at, Encoding.Latin1.GetBytes(pieces[random.Next(pieces.Length)])); break;
            }
        }

        return [.. damaged];
    }

    /// <summary>
    /// Serialize takes its type as a type argument, so reflection fills in the one known at run
    /// time.
    /// </summary>
    static byte[] Write(object record) => (byte[])typeof(KvoSerializer).GetMethod(nameof(KvoSerializer.Serialize))!
        .MakeGenericMethod(record.GetType()).Invoke(null, [record])!;
}
