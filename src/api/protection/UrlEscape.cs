using System.Text;

namespace kvo.api.protection;

/// <summary>
/// The escaping of signed bodies. The JSON is escaped once with "+" for a space. A body that is posted as a form is
/// then escaped again as a whole, with "%20" for a space.
/// </summary>
public static class UrlEscape
{
    const string EscapedCharacters = "@&;:<>=?\"'/\\!#%+$,{}|^[]`";

    public static string Escape(string text, string blank)
    {
        var escaped = new StringBuilder(text.Length * 2);
        foreach (byte code in Encoding.UTF8.GetBytes(text))
        {
            if (code == ' ') escaped.Append(blank);
            else if (code is < 0x20 or > 0x7E || EscapedCharacters.Contains((char)code))
                escaped.Append('%').Append(code.ToString("x2"));
            else escaped.Append((char)code);
        }
        return escaped.ToString();
    }

    public static string Unescape(string escaped)
    {
        byte[] bytes = new byte[Encoding.UTF8.GetMaxByteCount(escaped.Length)];
        int count = 0;
        for (int at = 0; at < escaped.Length; at++)
        {
            char letter = escaped[at];
            if (letter == '%')
            {
                if (at + 2 >= escaped.Length) throw new FormatException("the text ends inside an escaped character");
                bytes[count++] = Convert.FromHexString(escaped.AsSpan(at + 1, 2))[0];
                at += 2;
            }
            else if (letter > 0x7E) throw new FormatException($"\"{letter}\" should be escaped");
            else bytes[count++] = letter == '+' ? (byte)' ' : (byte)letter;
        }
        return Encoding.UTF8.GetString(bytes, 0, count);
    }
}
