/*
 * Turns a value into bytes that ObjectGraph.Read understands. Write puts the root into a queue and
 * empties it; WriteObject passes each value to WriteText, WriteArray or WriteClass, and
 * WriteMember either writes a member in place or queues it and leaves a reference. MembersOf
 * decides under which names a class is stored. Numbers, class descriptions and libraries build up
 * during Write, so one writer serves one graph.
 */
using System.Collections;
using System.Text;

namespace kvo.engine.formats;

/// <summary>
/// Writes one graph: records of classes with their member names, once for each class. Small values stand inside
/// the record that holds them, other objects follow it and are referred to by number.
/// </summary>
sealed class ObjectGraphWriter
{
    const string PlatformLibrary = "mscorlib, Version=4.0.0.0, Culture=neutral, PublicKeyToken=b77a5c561934e089";

    /// <summary>
    /// These numbers go into the file as single bytes and belong to the format, so they must not
    /// change.
    /// </summary>
    enum eRecord : byte
    {
        Header = 0, SameClass = 1, PlatformClass = 4, OwnClass = 5, Text = 6, Array = 7, Reference = 9, Null = 10,
        End = 11, Library = 12, NumberArray = 15, TextArray = 17,
    }

    enum eMember : byte { Primitive = 0, Text = 1, PlatformClass = 3, OwnClass = 4, TextArray = 6, PrimitiveArray = 7 }

    readonly MemoryStream m_body = new();
    readonly BinaryWriter m_out;
    /// <summary>
    /// Holds the number of the record that first described a class; later records of that class
    /// refer to it instead of repeating the members.
    /// </summary>
    readonly Dictionary<Type, int> m_describedBy = [];
    readonly Dictionary<string, int> m_libraries = [];
    readonly Queue<(int Id, object Value)> m_waiting = new();
    /// <summary>
    /// Shared by objects, texts and libraries, so that no two of them get the same number.
    /// </summary>
    int m_lastId;
    /// <summary>
    /// Counts down from -1 for values written in place, which keeps them apart from the numbers
    /// above.
    /// </summary>
    int m_lastValueId;

    public ObjectGraphWriter() => m_out = new BinaryWriter(m_body, Encoding.UTF8);

    public byte[] Write(object value)
    {
        int root = Enqueue(value);
        while (m_waiting.TryDequeue(out var next)) WriteObject(next.Id, next.Value);
        Tag(eRecord.End);

        // The libraries are only known at the end, but they have to come first in the file.
        var file = new MemoryStream();
        var head = new BinaryWriter(file, Encoding.UTF8);
        head.Write((byte)eRecord.Header);
        head.Write(root);
        head.Write(-1);
        head.Write(1);
        head.Write(0);
        foreach (var (name, id) in m_libraries)
        {
            head.Write((byte)eRecord.Library);
            head.Write(id);
            head.Write(name);
        }
        m_body.WriteTo(file);
        return file.ToArray();
    }

    /// <summary>
    /// The number is given before the object is written, so a reference can stand ahead of it. An
    /// object already seen gets a new number and is stored again.
    /// </summary>
    int Enqueue(object value)
    {
        m_waiting.Enqueue((++m_lastId, value));
        return m_lastId;
    }

    void WriteObject(int id, object value)
    {
        if (value is string text) WriteText(id, text);
        else if (value is Array array) WriteArray(id, array);
        else WriteClass(id, value);
    }

    void WriteText(int id, string text)
    {
        Tag(eRecord.Text);
        m_out.Write(id);
        m_out.Write(text);
    }

    /// <summary>
    /// Texts, primitives and other entries need different heads. An int array with 3 and 5 becomes
    /// tag 15, its id, the length 2, the code 8, and then both numbers as four bytes each.
    /// </summary>
    void WriteArray(int id, Array array)
    {
        var element = array.GetType().GetElementType()!;
        Tag(element == typeof(string) ? eRecord.TextArray : element.IsPrimitive ? eRecord.NumberArray : eRecord.Array);
        m_out.Write(id);
        if (element.IsPrimitive || element == typeof(string))
        {
            m_out.Write(array.Length);
            if (element.IsPrimitive) m_out.Write(PrimitiveCode(element));
        }
        else
        {
            m_out.Write((byte)0);
            m_out.Write(1);
            m_out.Write(array.Length);
            m_out.Write((byte)MemberKind(element));
            WriteMemberType(element);
        }
        foreach (object? entry in array) WriteMember(element, entry);
    }

    void WriteClass(int id, object value)
    {
        var type = value.GetType();
        // All objects of a class must give the same members in the same order, because only the
        // first record lists them.
        var members = MembersOf(value, type).ToArray();
        if (m_describedBy.TryGetValue(type, out int described))
        {
            Tag(eRecord.SameClass);
            m_out.Write(id);
            m_out.Write(described);
        }
        else
        {
            m_describedBy[type] = id;
            Tag(IsPlatform(type) ? eRecord.PlatformClass : eRecord.OwnClass);
            m_out.Write(id);
            m_out.Write(NameOf(type));
            m_out.Write(members.Length);
            // Names, kinds and details go out as three separate runs. For a pair of string and int
            // these are key and value, then 1 and 0, then just 8, since a text needs no detail.
            foreach (var (name, _, _) in members) m_out.Write(name);
            foreach (var (_, kind, _) in members) m_out.Write((byte)MemberKind(kind));
            foreach (var (_, kind, _) in members) WriteMemberType(kind);
            if (!IsPlatform(type)) m_out.Write(LibraryOf(type));
        }
        foreach (var (_, kind, member) in members) WriteMember(kind, member);
    }

    /// <summary>
    /// The declared type matters as well as the value: an int is written bare in an int member, but
    /// in an int? member it becomes a record with m_value. Enumerations don't match the int case
    /// and become records too.
    /// </summary>
    void WriteMember(Type type, object? value)
    {
        switch (value)
        {
            case null: Tag(eRecord.Null); break;
            case int number when type.IsPrimitive: m_out.Write(number); break;
            case bool flag when type.IsPrimitive: m_out.Write(flag); break;
            case string text: WriteText(++m_lastId, text); break;
            case ValueType: WriteClass(--m_lastValueId, value); break;
            default:
                int id = Enqueue(value);
                Tag(eRecord.Reference);
                m_out.Write(id);
                break;
        }
    }

    /// <summary>For the platform's own classes, these are the member names under which they are stored.</summary>
    static IEnumerable<(string Name, Type Type, object? Value)> MembersOf(object value, Type type)
    {
        if (value is int or bool) return [("m_value", type, value)];
        // An enumeration based on another type passes this line and ends in Unknown.
        if (type.IsEnum && Enum.GetUnderlyingType(type) == typeof(int)) return [("value__", typeof(int), (int)value)];
        if (ObjectGraph.Is(type, typeof(List<>)))
        {
            var list = (IList)value;
            // Copied to the exact size, so that spare capacity isn't stored and _size equals the
            // length of _items.
            var items = Array.CreateInstance(type.GetGenericArguments()[0], list.Count);
            list.CopyTo(items, 0);
            return [("_items", items.GetType(), items), ("_size", typeof(int), list.Count),
                ("_version", typeof(int), 0)];
        }
        if (ObjectGraph.Is(type, typeof(Dictionary<,>)))
        {
            var entries = (ICollection)value;
            var pairs = Array.CreateInstance(typeof(KeyValuePair<,>).MakeGenericType(type.GetGenericArguments()),
                entries.Count);
            entries.CopyTo(pairs, 0);
            // Chosen by the key type alone. ObjectGraph.Read doesn't look at it, so a dictionary
            // comes back with the default comparer.
            object comparer = ComparerOf(type.GetGenericArguments()[0]);
            return
            [
                ("Version", typeof(int), 0), ("Comparer", comparer.GetType(), comparer),
                ("HashSize", typeof(int), entries.Count), ("KeyValuePairs", pairs.GetType(), pairs),
            ];
        }
        // The comparers from ComparerOf are platform classes, which the next check would refuse.
        if (value is IEqualityComparer) return [];
        if (IsPlatform(type) && !ObjectGraph.Is(type, typeof(KeyValuePair<,>))) throw Unknown(type);
        return ObjectGraph.FieldsOf(type).Select(field => (field.Name, field.FieldType, field.GetValue(value)));
    }

    /// <summary>
    /// The key's own comparer would be stored under a name that readers don't know, so the general one is written.
    /// </summary>
    static object ComparerOf(Type key) => key == typeof(string)
        ? Activator.CreateInstance(EqualityComparer<int>.Default.GetType().GetGenericTypeDefinition()
            .MakeGenericType(key))!
        : typeof(EqualityComparer<>).MakeGenericType(key).GetProperty("Default")!.GetValue(null)!;

    /// <summary>
    /// The order of the tests matters: string and string[] would also count as platform classes.
    /// </summary>
    static eMember MemberKind(Type type) =>
        type.IsPrimitive ? eMember.Primitive
        : type == typeof(string) ? eMember.Text
        : type == typeof(string[]) ? eMember.TextArray
        : type.IsArray && type.GetElementType()!.IsPrimitive ? eMember.PrimitiveArray
        : IsPlatform(type) ? eMember.PlatformClass
        : eMember.OwnClass;

    void WriteMemberType(Type type)
    {
        switch (MemberKind(type))
        {
            case eMember.Primitive: m_out.Write(PrimitiveCode(type)); break;
            case eMember.PrimitiveArray: m_out.Write(PrimitiveCode(type.GetElementType()!)); break;
            case eMember.PlatformClass: m_out.Write(NameOf(type)); break;
            case eMember.OwnClass:
                m_out.Write(NameOf(type));
                m_out.Write(LibraryOf(type));
                break;
        }
    }

    static byte PrimitiveCode(Type type) =>
        type == typeof(int) ? (byte)8 : type == typeof(bool) ? (byte)1 : throw Unknown(type);

    /// <summary>
    /// A generic class counts by its definition: a list of the game's own records is a platform
    /// class.
    /// </summary>
    static bool IsPlatform(Type type) =>
        type.IsArray ? IsPlatform(type.GetElementType()!) : type.Assembly == typeof(int).Assembly;

    /// <summary>
    /// A library gets its number at first use and keeps it; the short name leaves out version and
    /// key.
    /// </summary>
    int LibraryOf(Type type)
    {
        string name = type.Assembly.GetName().Name!;
        return m_libraries.TryGetValue(name, out int id) ? id : m_libraries[name] = ++m_lastId;
    }

    /// <summary>
    /// Calls itself for nested types. A list of int gives the full name of List followed by
    /// [[System.Int32, mscorlib, ...]]: inner brackets for each argument, outer ones around them
    /// all.
    /// </summary>
    static string NameOf(Type type)
    {
        if (type.IsArray) return NameOf(type.GetElementType()!) + "[]";
        if (!type.IsGenericType) return type.FullName!;

        var arguments = type.GetGenericArguments()
            .Select(argument =>
                $"[{NameOf(argument)}, {(IsPlatform(argument) ? PlatformLibrary : argument.Assembly.GetName().Name)}]");
        return $"{type.GetGenericTypeDefinition().FullName}[{string.Join(",", arguments)}]";
    }

    void Tag(eRecord record) => m_out.Write((byte)record);

    static ArgumentException Unknown(Type type) => new($"The object graph knows no {type}.");
}
