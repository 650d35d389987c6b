/*
 * Converts classes and structs to and from JSON objects by reflection, while the shape of each
 * field's type handles its value. Read looks for a leading $class, passes the work to the shape of
 * the class named there, and lets ReadFields fill the present object or a new one. Write adds
 * $class only where the value's class differs from the declared type. Null is written as a newly
 * made default, and t_defaults keeps this from running forever in types that contain themselves.
 */
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace kvo.engine.formats.shapes;

/// <summary>A class or struct, field by field.</summary>
sealed class RecordShape(Type type) : JsonShape
{
    const string ClassKey = "$class";

    /// <summary>The fields are looked up on first use, because records may hold their own kind.</summary>
    readonly Lazy<Field[]> m_fields = new(() => FieldsOf(type));
    /// <summary>
    /// For a type that can't be made this throws only when called, so its shape can still write
    /// objects or fill present ones.
    /// </summary>
    readonly Func<object> m_make = MakerOf(type);

    /// <summary>
    /// The types whose defaults are being written on this thread; shared by all record shapes, so
    /// that a cycle through several types is noticed too.
    /// </summary>
    [ThreadStatic] static HashSet<Type>? t_defaults;

    public static RecordShape For(Type type) =>
        JsonShape.Of(type) as RecordShape ?? throw new ArgumentException($"{type} is no record that JSON could hold.");

    /// <summary>
    /// A field whose type is refused here gets no shape, so it is neither read nor written.
    /// </summary>
    public static bool CanDescribe(Type type) =>
        !type.IsInterface && !type.IsPointer && !type.IsSubclassOf(typeof(Delegate))
        && !IsPlatform(type.Namespace ?? "")
        && (!typeof(IMortal).IsAssignableFrom(type) || typeof(DataAsset).IsAssignableFrom(type));

    static bool IsPlatform(string space) =>
        space == "System" || space.StartsWith("System.") || space.StartsWith("Microsoft.");

    public override bool IsFilled => true;

    public override object? Read(ref Utf8JsonReader reader, object? present)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
        {
            reader.Skip();
            return null;
        }

        // The class name comes first, so that its fields can follow.
        var start = reader;
        reader.Read();
        if (reader.TokenType == JsonTokenType.PropertyName && reader.ValueTextEquals(ClassKey))
        {
            reader.Read();
            string name = reader.TokenType == JsonTokenType.String ? reader.GetString()! : "";
            var derived = ClassNames.Find(type, name)
                ?? throw new JsonException($"\"{name}\" is no class of the kind {type.Name}.");
            // A present object of another class is replaced by a new one, as the fields belong to
            // exactly the derived class.
            return For(derived).ReadFields(ref reader, present?.GetType() == derived ? present : null);
        }
        // The reader is a struct, so the copy brings back the opening brace, from which ReadFields
        // moves to the first property.
        reader = start;
        return ReadFields(ref reader, present);
    }

    public override void Write(JsonText text, object? value)
    {
        if (value == null) WriteDefault(text);
        else if (value.GetType() is var kind && kind != type) For(kind).WriteFields(text, value, kind.FullName);
        else WriteFields(text, value, null);
    }

    /// <summary>Null for an abstract class.</summary>
    public object? MakeDefault() => type.IsAbstract ? null : m_make();

    object ReadFields(ref Utf8JsonReader reader, object? present)
    {
        // A struct is boxed here and SetValue changes the box, so the caller must store the
        // returned object.
        object record = present ?? m_make();
        var fields = m_fields.Value;
        Span<bool> isRead = stackalloc bool[fields.Length];
        int next = 0;
        while (reader.Read() && reader.TokenType == JsonTokenType.PropertyName)
        {
            int index = IndexOf(ref reader, fields, next);
            reader.Read();
            if (index < 0)
            {
                reader.Skip();
                continue;
            }

            var (info, _, shape) = fields[index];
            // Null leaves the field as it is and isRead false, so that the loop below can still
            // fill it.
            if (shape.Read(ref reader, shape.IsFilled ? info.GetValue(record) : null) is { } value)
            {
                info.SetValue(record, value);
                isRead[index] = true;
            }
            // This may equal the number of fields; IndexOf wraps it, so 3 of three fields starts
            // again at 0.
            next = index + 1;
        }

        for (int i = 0; i < fields.Length; i++)
        {
            // Texts and lists that are still null become empty, whether the text lacked them or
            // held null.
            if (!isRead[i] && fields[i].Info.GetValue(record) == null && fields[i].Shape.Empty is { } empty)
                fields[i].Info.SetValue(record, empty);
        }
        return record;
    }

    /// <summary>Files usually have the declared order, so the search begins after the last match.</summary>
    static int IndexOf(ref Utf8JsonReader reader, Field[] fields, int next)
    {
        for (int i = 0; i < fields.Length; i++)
        {
            int index = (next + i) % fields.Length;
            if (reader.ValueTextEquals(fields[index].Name)) return index;
        }
        return -1;
    }

    void WriteFields(JsonText text, object record, string? className)
    {
        text.Raw('{');
        bool isFirst = true;
        if (className != null)
        {
            text.Key(ClassKey).Quoted(className);
            isFirst = false;
        }
        foreach (var (info, name, shape) in m_fields.Value)
        {
            object? value = info.GetValue(record);
            // A null record without a writable default is omitted with its key; WriteDefault's own
            // null serves list entries and the outermost value.
            if (value == null && shape is RecordShape inner && !inner.CanWriteDefault) continue;

            if (!isFirst) text.Raw(',');
            isFirst = false;
            text.Key(name);
            shape.Write(text, value);
        }
        text.Raw('}');
    }

    /// <summary>A record that contains its own kind would never end, so the field is left out there.</summary>
    bool CanWriteDefault => !type.IsAbstract && t_defaults?.Contains(type) != true;

    void WriteDefault(JsonText text)
    {
        if (!CanWriteDefault)
        {
            text.Raw("null");
            return;
        }

        (t_defaults ??= []).Add(type);
        // If a class Node has only a field Next, and it is null, the result is {"Next":{}}: the
        // inner default leaves out its own Next. The type is removed even after an exception, or
        // its defaults would stay blocked on this thread.
        try { WriteFields(text, m_make(), null); }
        finally { t_defaults.Remove(type); }
    }

    static Func<object> MakerOf(Type type)
    {
        if (type.IsValueType) return () => Activator.CreateInstance(type)!;

        var constructor = type.GetConstructor(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic, []);
        if (constructor == null || type.IsAbstract)
        {
            string reason = type.IsAbstract ? "is abstract" : "lacks a constructor without arguments";
            return () => throw new NotSupportedException($"{type} can't be read from JSON: it {reason}.");
        }
        return () => constructor.Invoke(null);
    }

    static Field[] FieldsOf(Type type)
    {
        var fields = new List<Field>();
        // Each level is put before the ones already found, so base class fields come first. Going
        // level by level also reaches private fields of base classes, which reflection doesn't
        // return for a derived type.
        for (var level = type; level != null && level != typeof(object); level = level.BaseType)
        {
            fields.InsertRange(0, level
                .GetFields(
                    BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .OrderBy(info => info.MetadataToken)
                .Where(info => !info.IsInitOnly
                    && !info.IsDefined(typeof(NonSerializedAttribute), false)
                    && !info.IsDefined(typeof(CompilerGeneratedAttribute), false))
                .Select(info => (Info: info, Shape: JsonShape.Of(info.FieldType)))
                .Where(field => field.Shape != null)
                .Select(field => new Field(field.Info, field.Info.Name, field.Shape!)));
        }
        return [.. fields];
    }

    sealed record Field(FieldInfo Info, string Name, JsonShape Shape);
}
