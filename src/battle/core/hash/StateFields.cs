/*
 * Turns objects into a fixed sequence of named numbers, which lets StateWalk hash or print a
 * battle. StateWalk asks IsState before it numbers and queues an object. When it takes the object
 * from the queue, IsCollection decides whether its entries are visited or Of supplies its fields
 * for AddAll. Both routes end in AddValue, which writes plain values, expands structs on the spot
 * and hands other objects back to the walk.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace kvo.battle;

/// <summary>The fields of one type in the order of their declaration, with those of its base classes first.</summary>
sealed class StateFields
{
    static readonly ConcurrentDictionary<Type, StateFields> Known = new();
    static readonly ConcurrentDictionary<Type, bool> States = new();

    /// <summary>
    /// Collections with a defined order. A dictionary has none, so it could make equal battles look different.
    /// </summary>
    static readonly HashSet<Type> Ordered =
        [typeof(List<>), typeof(Queue<>), typeof(Stack<>), typeof(LinkedList<>), typeof(OrderedDictionary<,>)];

    /// <summary>
    /// Both arrays share one index: m_names[i] belongs to m_fields[i].
    /// </summary>
    readonly FieldInfo[] m_fields;
    readonly string[] m_names;

    StateFields(Type type)
    {
        // Ordered collections don't get here, because the walk enumerates them. A dictionary
        // throws once the walk takes it from its queue.
        if (type.Namespace?.StartsWith("System", StringComparison.Ordinal) == true && !type.IsValueType)
            throw new NotSupportedException(
                $"{type} can't be compared between battles: use a list, or mark its field with [NotState].");

        // Each level gives only its own fields, since reflection on a derived type leaves out the
        // private fields of its bases. An iterator's thread id is skipped, as it can differ
        // between equal battles.
        m_fields = [.. Chain(type).SelectMany(static level => level.GetFields(
                BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            .Where(static field =>
                field.GetCustomAttribute<NotStateAttribute>() is null && !field.Name.Contains("initialThreadId"))];
        // "<Life>k__BackingField" becomes "Life"; "m_hash" and "<>1__state" stay whole.
        m_names = [.. m_fields.Select(
            static field => field.Name.Split('<', '>') is [_, { Length: > 0 } name, ..] ? name : field.Name)];
    }

    public static StateFields Of(Type type) => Known.GetOrAdd(type, static type => new(type));

    /// <summary>
    /// Whether values of this type can change during a battle. Table rows and figures can't, so they are left out.
    /// </summary>
    public static bool IsState(Type type) => States.GetOrAdd(type, static type =>
        type.Namespace is not ("kvo.database" or "kvo.engine.skeleton" or "kvo.engine.formats")
        && type.GetCustomAttribute<NotStateAttribute>() is null
        && !Array.Exists(
            type.GetInterfaces(), static shape => shape.GetCustomAttribute<NotStateAttribute>() is not null));

    public static bool IsCollection(Type type) =>
        type.IsArray || (type.IsGenericType && Ordered.Contains(type.GetGenericTypeDefinition()));

    public void AddAll(object instance, StateWalk walk)
    {
        for (int i = 0; i < m_fields.Length; i++) AddValue(walk, m_names[i], m_fields[i].GetValue(instance));
    }

    public static void AddValue(StateWalk walk, string name, object? value)
    {
        // The order matters: an int that reached the ValueType case would recurse without end,
        // because its only instance field is an int.
        switch (value)
        {
            case null: walk.Add(name, -1); break;
            case string text: walk.Add(name, text); break;
            case float number: walk.Add(name, number); break;
            // The bits keep fractions; ToInt64 would round both 0.25 and 0.5 to 0.
            case double number: walk.Add(name, BitConverter.DoubleToInt64Bits(number)); break;
            case bool truth: walk.Add(name, truth ? 1 : 0); break;
            case ulong number: walk.Add(name, (long)number); break;
            case Enum choice:
                walk.Add(name, Convert.ToInt64(choice)); break;
            case Vector2 place: walk.Add(name, place.X); walk.Add(name, place.Y); break;
            case Delegate callback: walk.AddCallback(name, callback); break;
            case IConvertible number when value.GetType().IsPrimitive:
                walk.Add(name, number.ToInt64(null));
                break;
            // GetValue boxes a struct anew each time, so numbering it by reference would mean
            // nothing.
            case ValueType record: Of(record.GetType()).AddAll(record, walk); break;
            // Only the object's number is written here and its contents follow later, so cycles
            // end.
            default: walk.AddReference(name, value); break;
        }
    }

    static IEnumerable<Type> Chain(Type type) =>
        type.BaseType is { } parent && parent != typeof(object) && parent != typeof(ValueType)
            ? Chain(parent).Append(type) : [type];
}
