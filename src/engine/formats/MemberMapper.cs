/*
 * Converts in two steps, with the plain values of JsonTree in between. Read parses the text and
 * hands the tree to Fit, which picks a conversion by the target type; ToList, ToMap and ToRecord
 * call Fit again for what they contain. Write goes the other way: ToTree turns a record into plain
 * values, and JsonTree makes the text. Both directions look up the converters, so these must be
 * registered before.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;

namespace kvo.engine.formats;

/// <summary>
/// Converts JSON to records by the names of their public fields and properties, for texts from outside whose types
/// vary: a converter is used wherever a value has another type than its member. Unknown keys are skipped and nulls
/// stay null; a value that can't be converted is an error.
/// </summary>
public sealed class MemberMapper
{
    /// <summary>
    /// Keyed by the exact class of the value and the target without its Nullable. Whole numbers
    /// from JsonTree are long, so a converter from int isn't found when a text is read.
    /// </summary>
    readonly Dictionary<(Type From, Type To), Func<object, object?>> m_converters = [];

    public MemberMapper Convert<TFrom, TTo>(Func<TFrom, TTo> convert) where TFrom : notnull
    {
        m_converters[(typeof(TFrom), typeof(TTo))] = value => convert((TFrom)value);
        return this;
    }

    /// <exception cref="JsonException">The text isn't JSON, or doesn't fit the type.</exception>
    public T? Read<T>(string json) => Read<T>(JsonTree.Read(json));

    /// <summary>Makes a record from a value that <see cref="JsonTree"/> gave.</summary>
    public T? Read<T>(object? tree) => (T?)Fit(tree, typeof(T), typeof(T).Name);

    public string Write(object? record) => JsonTree.Write(ToTree(record));

    /// <summary>
    /// The order counts: null is settled first, a value that already fits is kept, and a converter
    /// is tried before the built-in rules. For a member of type int? the value 5 arrives as long,
    /// the target becomes int, and ToNumber gives 5.
    /// </summary>
    object? Fit(object? value, Type type, string where)
    {
        var inner = Nullable.GetUnderlyingType(type);
        if (value == null)
            return inner != null || !type.IsValueType
                ? null : throw new JsonException($"{where} is null; expected {type.Name}.");
        if (inner != null) type = inner;
        if (type.IsInstanceOfType(value)) return value;
        if (m_converters.TryGetValue((value.GetType(), type), out var convert)) return convert(value);

        // Dictionaries must be matched before records, or ToRecord would look for their properties
        // among the keys.
        return value switch
        {
            long number when type.IsEnum => Enum.ToObject(type, number),
            long or double when type.IsPrimitive && type != typeof(bool) => ToNumber(value, type, where),
            List<object?> list when ElementOf(type) is { } element => ToList(list, type, element, where),
            OrderedDictionary<string, object?> map when typeof(IDictionary).IsAssignableFrom(type) =>
                ToMap(map, type, where),
            OrderedDictionary<string, object?> map when !type.IsPrimitive && type != typeof(string)
                && ElementOf(type) == null => ToRecord(map, type, where),
            _ => throw new JsonException($"{where} is {JsonTree.Write(value)}; expected {type.Name}."),
        };
    }

    static object ToNumber(object value, Type type, string where)
    {
        try
        {
            // A fraction is refused for whole-number members, because ChangeType would round 2.7
            // to 3. The exception is caught below to add the path, as when 300 doesn't fit a byte.
            if (value is double && type != typeof(float)) throw new OverflowException();
            return System.Convert.ChangeType(value, type);
        }
        catch (OverflowException error)
        {
            throw new JsonException($"{where} is {value}; expected {type.Name}.", error);
        }
    }

    static Type? ElementOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    object ToList(List<object?> values, Type type, Type element, string where)
    {
        // An array gets its final length here and is filled by index; a list gets only its
        // capacity and has to grow by Add.
        var list = (IList)Activator.CreateInstance(type, values.Count)!;
        for (int i = 0; i < values.Count; i++)
        {
            object? entry = Fit(values[i], element, $"{where}[{i}]");
            if (type.IsArray) list[i] = entry;
            else list.Add(entry);
        }
        return list;
    }

    object ToMap(OrderedDictionary<string, object?> values, Type type, string where)
    {
        var map = (IDictionary)Activator.CreateInstance(type)!;
        var element = type.GetGenericArguments()[^1];
        foreach (var (key, value) in values) map[key] = Fit(value, element, $"{where}.{key}");
        return map;
    }

    object ToRecord(OrderedDictionary<string, object?> values, Type type, string where)
    {
        // Stays boxed as object, so that SetValue changes a struct itself and not a copy. Members
        // without a key keep what the constructor set.
        object record = Activator.CreateInstance(type, nonPublic: true)!;
        foreach (var member in MembersOf(type))
        {
            if (!values.TryGetValue(member.Name, out object? value)) continue;

            string path = $"{where}.{member.Name}";
            if (member is FieldInfo field) field.SetValue(record, Fit(value, field.FieldType, path));
            else if (member is PropertyInfo { CanWrite: true } property)
                property.SetValue(record, Fit(value, property.PropertyType, path));
        }
        return record;
    }

    object? ToTree(object? value)
    {
        // Texts and maps are enumerable too, so they have to be caught before the list case.
        switch (value)
        {
            case null or string or Enum: return value;
            case IDictionary map:
                var entries = new OrderedDictionary<string, object?>();
                foreach (DictionaryEntry entry in map) entries[(string)entry.Key] = ToTree(entry.Value);
                return entries;
            case IEnumerable list: return list.Cast<object?>().Select(ToTree).ToList();
        }

        var type = value.GetType();
        if (type.IsPrimitive) return value;
        if (m_converters.TryGetValue((type, typeof(string)), out var convert)) return convert(value);

        var record = new OrderedDictionary<string, object?>();
        foreach (var member in MembersOf(type))
            record[member.Name] =
                ToTree(member is FieldInfo field ? field.GetValue(value) : ((PropertyInfo)member).GetValue(value));
        return record;
    }

    /// <summary>
    /// Lists the members in declared order, those of the base class first; a property counts although its setter is
    /// private.
    /// </summary>
    static IEnumerable<MemberInfo> MembersOf(Type type)
    {
        // Each class is asked for its own members only, because a base property seen through a
        // derived class hides its private setter.
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly;
        // Reflection promises no order, so fields come first, then properties, each by metadata
        // token. Indexers drop out because they have parameters.
        var own = type.GetMembers(Own)
            .Where(member => member is FieldInfo or PropertyInfo { CanRead: true }
                && (member as PropertyInfo)?.GetIndexParameters().Length is null or 0)
            .OrderBy(member => member is PropertyInfo)
            .ThenBy(member => member.MetadataToken);
        return type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType)
            ? MembersOf(parent).Concat(own) : own;
    }
}
