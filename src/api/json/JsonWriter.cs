/*
 * Appends UTF-8 JSON to an array rented from the shared pool, with the count marking where the
 * next bytes go. The public methods all end up in Free, which makes room without moving the count;
 * whoever fills the room adds what was really used. Commas, braces and brackets come from the
 * caller's keys or from the array methods, so nothing here checks nesting. Read Written before
 * Dispose, and again after further writes, because growing swaps the array.
 */
using System.Buffers;
using System.Buffers.Text;
using System.Text;

namespace kvo.api.json;

/// <summary>
/// Writes JSON without spaces and with unescaped text. Keys are prepared with their quotes and the brace or comma
/// before them, so that writing one is a single copy.
/// </summary>
public ref struct JsonWriter(int size)
{
    /// <summary>
    /// JSON forbids exactly these inside a string: the 32 codes below the space, the quote and the
    /// backslash. Other characters go out as plain UTF-8.
    /// </summary>
    static readonly SearchValues<char> Escaped = SearchValues.Create(
        [.. Enumerable.Range(0, ' ').Select(code => (char)code), '"', '\\']);

    /// <summary>
    /// The pool may hand out more than the requested size, so only the count tells where the JSON
    /// ends.
    /// </summary>
    byte[] m_bytes = ArrayPool<byte>.Shared.Rent(size);
    int m_count;

    public readonly ReadOnlySpan<byte> Written => m_bytes.AsSpan(0, m_count);

    public void Raw(ReadOnlySpan<byte> json)
    {
        json.CopyTo(Free(json.Length));
        m_count += json.Length;
    }

    public void Number(ReadOnlySpan<byte> key, long value)
    {
        // The longest value, -9223372036854775808, has 20 characters. With that much room
        // formatting can't fail, so its result is ignored.
        Span<byte> free = Free(key.Length + 20);
        key.CopyTo(free);
        Utf8Formatter.TryFormat(value, free[key.Length..], out int length);
        m_count += key.Length + length;
    }

    public void Flag(ReadOnlySpan<byte> key, bool value)
    {
        Raw(key);
        Raw(value ? "true"u8 : "false"u8);
    }

    public void Text(ReadOnlySpan<byte> key, string? value)
    {
        Raw(key);
        if (value is null) Raw("null"u8);
        else if (value.AsSpan().IndexOfAny(Escaped) < 0) Plain(value);
        else EscapedText(value);
    }

    public void Numbers(ReadOnlySpan<byte> key, int[]? values)
    {
        Raw(key);
        if (values is null) Raw("null"u8);
        else if (values.Length == 0) Raw("[]"u8);
        else
        {
            // Bracket and comma take the place of the key: 7 and 8 become "[7", ",8" and then "]".
            for (int i = 0; i < values.Length; i++) Number(i == 0 ? "["u8 : ","u8, values[i]);
            Raw("]"u8);
        }
    }

    public void Texts(ReadOnlySpan<byte> key, string?[]? values)
    {
        Raw(key);
        if (values is null) Raw("null"u8);
        else if (values.Length == 0) Raw("[]"u8);
        else
        {
            for (int i = 0; i < values.Length; i++) Text(i == 0 ? "["u8 : ","u8, values[i]);
            Raw("]"u8);
        }
    }

    public void Record<T>(ReadOnlySpan<byte> key, T? value, GeneratedResolver_KVOPRODUCT resolver) where T : class
    {
        Raw(key);
        Record(value, resolver);
    }

    /// <summary>Writes a record or a list of records by the formatter that the table has for it.</summary>
    public void Record<T>(T? value, GeneratedResolver_KVOPRODUCT resolver) where T : class
    {
        // The formatter gets this writer by reference. A copy would advance its own count, and
        // growing it would leave this one with a returned array.
        if (value is null) Raw("null"u8);
        else resolver.GetFormatter<T>()!.Serialize(ref this, value, resolver);
    }

    public void Dispose()
    {
        ArrayPool<byte>.Shared.Return(m_bytes);
        // Forgetting the array keeps a second Dispose from returning it twice, which could give
        // two renters the same memory.
        m_bytes = [];
    }

    void Plain(string text)
    {
        // One character makes at most three bytes. An incomplete pair becomes the replacement character.
        Span<byte> free = Free(text.Length * 3 + 2);
        // The text starts one byte in, leaving room for the quote: "ab" fills bytes 1 and 2, the
        // quotes go to 0 and 3, and the count rises by 4.
        int length = Encoding.UTF8.GetBytes(text, free[1..]);
        free[0] = (byte)'"';
        free[length + 1] = (byte)'"';
        m_count += length + 2;
    }

    void EscapedText(ReadOnlySpan<char> text)
    {
        Raw("\""u8);
        // Each round copies the stretch before the next special character, escapes that one and
        // goes on behind it. The rest without any follows after the loop.
        for (int plain; (plain = text.IndexOfAny(Escaped)) >= 0; text = text[(plain + 1)..])
        {
            m_count += Encoding.UTF8.GetBytes(text[..plain], Free(plain * 3));
            Escape(text[plain]);
        }

        m_count += Encoding.UTF8.GetBytes(text, Free(text.Length * 3));
        Raw("\""u8);
    }

    void Escape(char c)
    {
        switch (c)
        {
            case '"': Raw("\\\""u8); break;
            case '\\': Raw("\\\\"u8); break;
            case '\n': Raw("\\n"u8); break;
            case '\r': Raw("\\r"u8); break;
            case '\t': Raw("\\t"u8); break;
            default:
                Raw("\\u00"u8);
                Utf8Formatter.TryFormat((byte)c, Free(2), out int length, new StandardFormat('x', 2));
                m_count += length;
                break;
        }
    }

    Span<byte> Free(int length)
    {
        if (m_bytes.Length - m_count < length) Grow(length);
        return m_bytes.AsSpan(m_count);
    }

    void Grow(int length)
    {
        // Doubling keeps copies rare, but one long text can need more: with 16 bytes, 10 of them
        // used, a request for 100 rents at least 110.
        byte[] bytes = ArrayPool<byte>.Shared.Rent(Math.Max(m_bytes.Length * 2, m_count + length));
        Written.CopyTo(bytes);
        ArrayPool<byte>.Shared.Return(m_bytes);
        m_bytes = bytes;
    }
}
