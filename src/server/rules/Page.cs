namespace kvo.server.rules;

/// <summary>
/// A part of a long list. Its token contains everything that the next request needs, so the server remembers nothing.
/// </summary>
/// <param name="Ranges">The ranges to which the list is limited.</param>
public sealed record Page(int Start, int Size, params string[] Ranges)
{
    const int MaxSize = 100;
    const char Mark = '|';

    public static Page First(int size, params string[]? ranges) => size is >= 1 and <= MaxSize
        ? new Page(0, size, ranges ?? [])
        : throw Refusal.Invalid($"a page holds 1 to {MaxSize} entries, not {size}");

    public static Page Next(string? token) => (token ?? "").Split(Mark) is [var start, var size, .. var ranges]
        && int.TryParse(start, out int from)
        && int.TryParse(size, out int count)
        && from > 0 && count is >= 1 and <= MaxSize
            ? new Page(from, count, ranges)
            : throw Refusal.Invalid("there is no such page");

    /// <summary>Gives the entries of this page and the token of the next one, which is empty on the last.</summary>
    public (T[] Items, string Token) Of<T>(IEnumerable<T> list)
    {
        T[] rest = [.. list.Skip(Start).Take(Size + 1)];
        return rest.Length > Size
            ? (rest[..Size], string.Join(Mark, [$"{Start + Size}", $"{Size}", .. Ranges]))
            : (rest, "");
    }
}
