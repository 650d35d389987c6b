/*
 * Converts between JSON arrays and one-dimensional arrays or List<T>, while the shape of the entry
 * type handles each entry. Read gathers the entries before Make builds the collection, as an array
 * needs its length at creation. An entry that gives null is replaced by what Missing returns.
 */
using System.Collections;
using System.Text.Json;

namespace kvo.engine.formats.shapes;

/// <summary>Arrays and lists.</summary>
sealed class ListShape : JsonShape
{
    readonly Type m_type;
    readonly Type m_entryType;
    readonly JsonShape m_entry;

    ListShape(Type type, Type entryType, JsonShape entry)
    {
        m_type = type;
        m_entryType = entryType;
        m_entry = entry;
    }

    public override object Empty => Make([]);

    /// <summary>
    /// A list has no shape if its entry type has none, and RecordShape then leaves out the field.
    /// </summary>
    public static ListShape? Of(Type type, Type entryType) =>
        JsonShape.Of(entryType) is { } entry ? new ListShape(type, entryType, entry) : null;

    public override object? Read(ref Utf8JsonReader reader, object? present)
    {
        if (reader.TokenType != JsonTokenType.StartArray)
        {
            // An object counts as an empty list, which replaces the present one; other tokens give
            // null, which doesn't.
            bool isObject = reader.TokenType == JsonTokenType.StartObject;
            reader.Skip();
            return isObject ? Empty : null;
        }

        var entries = new List<object?>();
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
            entries.Add(m_entry.Read(ref reader, null) ?? Missing());
        return Make(entries);
    }

    public override void Write(JsonText text, object? value)
    {
        text.Raw('[');
        bool isFirst = true;
        foreach (object? entry in (IList?)value ?? Array.Empty<object>())
        {
            if (!isFirst) text.Raw(',');
            isFirst = false;
            m_entry.Write(text, entry);
        }
        text.Raw(']');
    }

    /// <summary>The value that replaces an entry that is null or of another kind.</summary>
    object? Missing() =>
        m_entry is RecordShape record ? record.MakeDefault()
        : m_entry.Empty ?? (m_entryType.IsValueType ? Activator.CreateInstance(m_entryType) : null);

    object Make(List<object?> entries)
    {
        // The count is an array's length but only a list's capacity, so one is set by index and
        // the other added to.
        var list = (IList)Activator.CreateInstance(m_type, entries.Count)!;
        for (int i = 0; i < entries.Count; i++)
        {
            if (m_type.IsArray) list[i] = entries[i];
            else list.Add(entries[i]);
        }
        return list;
    }
}
