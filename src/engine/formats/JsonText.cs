/*
 * Appends pieces of JSON to one buffer and returns the same builder after each piece, so that
 * calls chain; brackets, commas and their order are up to the caller, such as JsonTree.
 */
using System.Text;

namespace kvo.engine.formats;

/// <summary>
/// Builds JSON without spaces. Only necessary characters are escaped, so that texts stay readable and short.
/// </summary>
sealed class JsonText
{
    readonly StringBuilder m_text = new();

    public override string ToString() => m_text.ToString();

    public JsonText Raw(char sign)
    {
        m_text.Append(sign);
        return this;
    }

    public JsonText Raw(string text)
    {
        m_text.Append(text);
        return this;
    }

    public JsonText Number<T>(T value) where T : ISpanFormattable
    {
        m_text.Append($"{value}");
        return this;
    }

    public JsonText Flag(bool value) => Raw(value ? "true" : "false");

    public JsonText Key(string name) => Quoted(name).Raw(':');

    public JsonText Quoted(string text)
    {
        m_text.Append('"');
        foreach (char sign in text)
        {
            switch (sign)
            {
                case '"': m_text.Append("\\\""); break;
                case '\\': m_text.Append("\\\\"); break;
                case '\n': m_text.Append("\\n"); break;
                case '\r': m_text.Append("\\r"); break;
                case '\t': m_text.Append("\\t"); break;
                case < ' ': m_text.Append($"\\u{(int)sign:x4}"); break;
                default: m_text.Append(sign); break;
            }
        }
        m_text.Append('"');
        return this;
    }
}
