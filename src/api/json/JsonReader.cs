using System.Buffers.Text;
using System.Text;
using System.Text.Json;

namespace kvo.api.json;

/// <summary>
/// Reads JSON value by value: strict about types of values, lenient about keys. It reads what nearly every record
/// consists of, and is faster for it. Unusual texts and the values of unknown keys are left to the platform's reader.
/// </summary>
public ref struct JsonReader(ReadOnlySpan<byte> json)
{
    /// <summary>As many as the platform allows. More records inside records could fill the stack.</summary>
    const int MostLevels = 64;

    /// <summary>Which bytes stand in a text as the characters that they mean.</summary>
    static readonly bool[] IsPlain =
        [.. Enumerable.Range(0, 256).Select(code => code is >= ' ' and <= '~' and not ('"' or '\\'))];

    readonly ReadOnlySpan<byte> m_json = json;

    int m_at;
    int m_level;

    /// <summary>Whether an object or a list has just begun, so that no comma comes before what it contains.</summary>
    bool m_isFirst;

    /// <summary>Moves into an object. False for null.</summary>
    public bool BeginObject() => Begin('{', "an object");

    /// <summary>
    /// Moves to the value of the next key, or behind the object. Escaped characters in keys aren't converted.
    /// </summary>
    public bool NextKey(out ReadOnlySpan<byte> key)
    {
        if (!Next('}'))
        {
            key = default;
            return false;
        }

        if (Peek() != '"') throw Unexpected("a key");
        if (!PlainText(out key)) key = ByPlatform().ValueSpan;
        if (Peek() != ':') throw Unexpected("a colon");
        m_at++;
        return true;
    }

    /// <summary>Moves into a list. False for null.</summary>
    public bool BeginList() => Begin('[', "a list");

    /// <summary>Moves to the next element, or behind the list.</summary>
    public bool NextElement() => Next(']');

    public bool IsNull() => Word("null"u8);

    public bool Flag() => Word("true"u8) || (Word("false"u8) ? false : throw Unexpected("true or false"));

    public int Int() => (int)Number(int.MinValue, int.MaxValue, "a whole number of 32 bits");

    public long Long() => Number(long.MinValue, long.MaxValue, "a whole number of 64 bits");

    public string? Text()
    {
        if (Peek() != '"') return IsNull() ? null : throw Unexpected("a text");
        return PlainText(out ReadOnlySpan<byte> text) ? Encoding.ASCII.GetString(text) : TextByPlatform();
    }

    public int[]? Ints()
    {
        if (!BeginList()) return null;

        ListBuilder<int> list = new();
        while (NextElement()) list.Add(Int());
        return list.ToArray();
    }

    public string[]? Texts()
    {
        if (!BeginList()) return null;

        ListBuilder<string> list = new();
        while (NextElement())
        {
            if (Text() is { } text) list.Add(text);
        }

        return list.ToArray();
    }

    public T? Record<T>(GeneratedResolver_KVOPRODUCT resolver) where T : class =>
        resolver.GetFormatter<T>()!.Deserialize(ref this, resolver);

    /// <summary>Passes over the value of an unknown key.</summary>
    public void Skip()
    {
        byte first = Peek();
        if (first == '{')
        {
            BeginObject();
            while (NextKey(out _)) Skip();
        }
        else if (first == '[')
        {
            BeginList();
            while (NextElement()) Skip();
        }
        else ByPlatform();
    }

    /// <summary>Fails if anything but spaces is left.</summary>
    public void End()
    {
        Peek();
        if (m_at < m_json.Length) throw Unexpected("the end");
    }

    bool Begin(char bracket, string expected)
    {
        if (Peek() != bracket) return IsNull() ? false : throw Unexpected(expected);
        if (++m_level > MostLevels) throw Unexpected("fewer levels");

        m_at++;
        m_isFirst = true;
        return true;
    }

    /// <summary>Passes over the comma before the next key or element, or over the last bracket.</summary>
    bool Next(char bracket)
    {
        byte next = Peek();
        bool isFirst = m_isFirst;
        m_isFirst = false;
        if (next == bracket)
        {
            m_at++;
            m_level--;
            return false;
        }

        if (isFirst) return true;
        if (next != ',') throw Unexpected("a comma or a bracket");
        m_at++;
        return true;
    }

    /// <summary>Passes over spaces and tells the next byte, which is 0 at the end.</summary>
    byte Peek() => m_at < m_json.Length && m_json[m_at] > ' ' ? m_json[m_at] : AfterSpaces();

    byte AfterSpaces()
    {
        while (m_at < m_json.Length && m_json[m_at] is (byte)' ' or (byte)'\n' or (byte)'\r' or (byte)'\t') m_at++;
        return m_at < m_json.Length ? m_json[m_at] : (byte)0;
    }

    bool Word(ReadOnlySpan<byte> word)
    {
        Peek();
        if (!m_json[m_at..].StartsWith(word)) return false;

        m_at += word.Length;
        return true;
    }

    // The parser also accepts a plus and zeros before a number, which JSON doesn't allow.
    long Number(long least, long most, string expected)
    {
        Peek();
        ReadOnlySpan<byte> rest = m_json[m_at..];
        if (!Utf8Parser.TryParse(rest, out long value, out int length) || value < least || value > most
            || rest[..length] is [(byte)'+', ..] or [(byte)'0', _, ..] or [(byte)'-', (byte)'0', _, ..])
            throw Unexpected(expected);

        m_at += length;
        return value;
    }

    /// <summary>Reads a text of ASCII characters that aren't escaped. False for any other.</summary>
    bool PlainText(out ReadOnlySpan<byte> text)
    {
        ReadOnlySpan<byte> rest = m_json[(m_at + 1)..];
        int length = 0;
        while (length < rest.Length && IsPlain[rest[length]]) length++;

        text = rest[..length];
        if (length == rest.Length || rest[length] != '"') return false;

        m_at += length + 2;
        return true;
    }

    string TextByPlatform()
    {
        int start = m_at;
        try
        {
            return ByPlatform().GetString()!;
        }
        catch (InvalidOperationException)
        {
            m_at = start;
            throw Unexpected("a text of whole characters");
        }
    }

    /// <summary>Reads a text, a number or a word in any form that JSON allows.</summary>
    Utf8JsonReader ByPlatform()
    {
        Utf8JsonReader reader = new(m_json[m_at..]);
        try
        {
            reader.Read();
        }
        catch (JsonException)
        {
            throw Unexpected("valid JSON");
        }

        m_at += (int)reader.BytesConsumed;
        return reader;
    }

    /// <summary>
    /// Creates the error for what stands here. It tells only the first character, because a value may be a password.
    /// </summary>
    readonly JsonException Unexpected(string expected)
    {
        string found = m_at < m_json.Length ? $"'{(char)m_json[m_at]}'" : "the end";
        return new JsonException($"byte {m_at}: found {found}, expected {expected}");
    }
}
