/*
 * Caches for each type a map from field names to the instance fields found by reflection, so that
 * readers can fill private fields of a record by name. Of hands out the map and builds it on first
 * use.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace kvo.content.tables.cells;

/// <summary>
/// The fields of a record by name, including private ones and those of its base classes, as in data files.
/// </summary>
public sealed class FieldMap
{
    static readonly ConcurrentDictionary<Type, FieldMap> Known = new();

    readonly Dictionary<string, FieldInfo> m_fields = [];

    FieldMap(Type type)
    {
        // Goes from the type up to its bases, and TryAdd keeps the first field of a name, so a
        // derived class wins over its base. DeclaredOnly visits each level by itself, as GetFields
        // leaves out the private fields of base classes.
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            foreach (var field in level.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                // Names that start with "<" are backing fields of automatic properties, which no
                // data file would name.
                if (!field.IsDefined(typeof(NonSerializedAttribute)) && !field.Name.StartsWith('<'))
                    m_fields.TryAdd(field.Name, field);
            }
        }
    }

    public IEnumerable<FieldInfo> Fields => m_fields.Values;

    public static FieldMap Of(Type type) => Known.GetOrAdd(type, static type => new FieldMap(type));

    public FieldInfo? Find(string name) => m_fields.GetValueOrDefault(name);

    /// <summary>
    /// Throws KeyNotFoundException for an unknown name, where Find returns null.
    /// </summary>
    public void Set(object record, string name, object value) => m_fields[name].SetValue(record, value);
}
