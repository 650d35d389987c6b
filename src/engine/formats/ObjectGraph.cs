using System.Collections;
using System.Formats.Nrbf;
using System.Reflection;

namespace kvo.engine.formats;

/// <summary>
/// Values as a graph of records with their class and member names ([MS-NRBF]), the form of the save files. It can
/// contain whole numbers, truth values, texts, enumerations, and lists, dictionaries and records of these, but no other
/// classes.
/// </summary>
public static class ObjectGraph
{
    /// <exception cref="ArgumentException">The value holds a kind that the format doesn't know here.</exception>
    public static byte[] Write(object value) => new ObjectGraphWriter().Write(value);

    /// <summary>Reads the graph at the beginning of the bytes; what stands behind its end is ignored.</summary>
    /// <exception cref="InvalidDataException">The bytes are damaged, or hold something of another type.</exception>
    public static object Read(Type type, byte[] bytes)
    {
        try
        {
            var root = NrbfDecoder.Decode(new MemoryStream(bytes, writable: false));
            return Fit(root, type) ?? throw Misfit(null, type);
        }
        catch (Exception error) when (error is not InvalidDataException)
        {
            throw new InvalidDataException("This is no readable object graph.", error);
        }
    }

    /// <summary>
    /// The expected type decides what is created. A class that only the file names is never looked up.
    /// </summary>
    static object? Fit(object? value, Type type)
    {
        if (value is PrimitiveTypeRecord primitive) value = primitive.Value;
        if (value == null) return type.IsValueType ? throw Misfit(null, type) : null;
        if (value.GetType() == type && value is int or bool or string) return value;
        if (value is not ClassRecord record || !record.TypeNameMatches(type)) throw Misfit(value, type);

        if (type.IsEnum) return Enum.ToObject(type, record.GetInt32("value__"));
        if (Is(type, typeof(List<>))) return ToList(record, type);
        if (Is(type, typeof(Dictionary<,>))) return ToDictionary(record, type);
        return ToRecord(record, type);
    }

    static object ToList(ClassRecord record, Type type)
    {
        var element = type.GetGenericArguments()[0];
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (object? entry in Entries(record, "_items", element).Take(record.GetInt32("_size")))
            list.Add(Fit(entry, element));
        return list;
    }

    static object ToDictionary(ClassRecord record, Type type)
    {
        var pair = typeof(KeyValuePair<,>).MakeGenericType(type.GetGenericArguments());
        var dictionary = (IDictionary)Activator.CreateInstance(type)!;
        if (!record.HasMember("KeyValuePairs")) return dictionary;

        foreach (object? entry in Entries(record, "KeyValuePairs", pair))
        {
            if (entry is not ClassRecord members || !members.TypeNameMatches(pair)) throw Misfit(entry, pair);
            object key = Fit(Member(members, "key"), type.GetGenericArguments()[0]) ?? throw Misfit(null, pair);
            dictionary[key] = Fit(Member(members, "value"), type.GetGenericArguments()[1]);
        }
        return dictionary;
    }

    static object ToRecord(ClassRecord record, Type type)
    {
        object result = Activator.CreateInstance(type, nonPublic: true)!;
        foreach (var field in FieldsOf(type))
        {
            if (record.HasMember(field.Name)) field.SetValue(result, Fit(Member(record, field.Name), field.FieldType));
        }
        return result;
    }

    static object? Member(ClassRecord record, string name) => record.GetRawValue(name);

    static IEnumerable<object?> Entries(ClassRecord record, string name, Type element)
    {
        if (Member(record, name) is not ArrayRecord array || !array.TypeNameMatches(element.MakeArrayType()))
            throw Misfit(record, element.MakeArrayType());
        return array.GetArray(element.MakeArrayType()).Cast<object?>();
    }

    internal static IEnumerable<FieldInfo> FieldsOf(Type type) => type
        .GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        .OrderBy(field => field.MetadataToken);

    internal static bool Is(Type type, Type generic) =>
        type.IsGenericType && type.GetGenericTypeDefinition() == generic;

    static InvalidDataException Misfit(object? found, Type expected) =>
        new($"Found {(found as SerializationRecord)?.TypeName.FullName ?? found?.GetType().Name ?? "nothing"}; "
            + $"expected {expected.Name}.");
}
