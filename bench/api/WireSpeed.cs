/*
 * Sends the same three records through KvoSerializer and the platform's serialiser and reports the
 * cost of ours as a share of theirs. Compare first demands identical bytes from both, then yields
 * four ratios for a record: time and allocation, each for writing and reading. Time and Bytes pass
 * both actions through Repeated to the base class, which measures them. As only ratios are
 * reported, the speed of the machine largely cancels out.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using kvo.api;

namespace kvo.bench.api;

/// <summary>
/// Compares our formatters with the platform's own source-generated serialiser, on the same records.
/// </summary>
sealed class WireSpeed : Measurement
{
    /// <summary>
    /// A single call is too short to time well, so each round makes this many. The factor cancels
    /// out in the ratios.
    /// </summary>
    const int Repeats = 200;

    /// <summary>
    /// These options make the platform's text equal to ours, which Compare insists on. The default
    /// encoder would escape the Japanese title of the deck.
    /// </summary>
    static readonly PlatformRecords Platform = new(new JsonSerializerOptions
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    });

    /// <summary>
    /// The collection is filled before it is returned, so a mismatch in the last record throws
    /// before any result is printed.
    /// </summary>
    public override IEnumerable<Result> Run() =>
    [
        .. Compare("a deck", new Composition("unit_deck", 3, "はじめの一歩", ["0:101", "1:205", "2:318", "B0:37"]),
            Platform.Composition),
        .. Compare("100 units", new GetUnitAllResponse200Data([.. Enumerable.Range(1, 100).Select(Unit)]),
            Platform.GetUnitAllResponse200Data),
        .. Compare("a change set", new SyncData
        {
            unit = [new("player@ABCD1234", [Unit(1), Unit(2)])],
            wallet = [new("player@ABCD1234",
                [new("point", "gold", 12_000, 3, 1_700_000_000), new("point", "stone", 50, 1, 1_700_000_000)])],
            item = [new("player@ABCD1234",
                [.. Enumerable.Range(1, 20).Select(id => new ItemStack($"item.equip.{id}", id))])],
        }, Platform.SyncData),
    ];

    static IEnumerable<Result> Compare<T>(string what, T record, JsonTypeInfo<T> platform) where T : class
    {
        // Both readers below parse these same bytes.
        byte[] json = KvoSerializer.Serialize(record);
        if (!json.AsSpan().SequenceEqual(JsonSerializer.SerializeToUtf8Bytes(record, platform)))
            throw new InvalidOperationException($"{what}: the two write different texts");

        // Three milliseconds against the platform's six would give 0.5, which is within the limit
        // of 0.6.
        yield return Time($"writing {what}", () => KvoSerializer.Serialize(record),
            () => JsonSerializer.SerializeToUtf8Bytes(record, platform), most: 0.6);
        yield return Time($"reading {what}", () => KvoSerializer.Deserialize<T>(json),
            () => JsonSerializer.Deserialize(json, platform), most: 0.6);
        yield return Bytes($"writing {what}", () => KvoSerializer.Serialize(record),
            () => JsonSerializer.SerializeToUtf8Bytes(record, platform));
        yield return Bytes($"reading {what}", () => KvoSerializer.Deserialize<T>(json),
            () => JsonSerializer.Deserialize(json, platform));
    }

    static Result Time(string what, Func<object?> ours, Func<object?> theirs, double most) =>
        new($"{what}, the platform's time being 1", Ratio(Repeated(ours), Repeated(theirs)), "", most);

    static Result Bytes(string what, Func<object?> ours, Func<object?> theirs) =>
        new($"{what}, the platform's allocation being 1",
            Allocated(Repeated(ours)) / Allocated(Repeated(theirs)), "", Most: 1);

    static Action Repeated(Func<object?> action) => () =>
    {
        for (int i = 0; i < Repeats; i++) action();
    };

    /// <summary>
    /// Only the first two values depend on the id: Unit(5) begins with 5 and 1005.
    /// </summary>
    static PlayerUnit Unit(int id) =>
        new(id, 1000 + id, 52_300, 34, 3, 1, 1, 1, 1, 2, new(11, 12, 0, 14), [new(1, 2, 3, 4)], 0,
            new(10, 4, [3, 5]), new(7, 0, 0, 0), false, 1, 1_700_000_000, 1_700_000_500);
}

[JsonSerializable(typeof(Composition))]
[JsonSerializable(typeof(GetUnitAllResponse200Data))]
[JsonSerializable(typeof(SyncData))]
[JsonSourceGenerationOptions(IncludeFields = true)]
sealed partial class PlatformRecords : JsonSerializerContext;
