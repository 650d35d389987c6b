using System.Collections.Concurrent;
using System.Text.Json;

namespace kvo.engine.formats.shapes;

/// <summary>How values of one type look in JSON.</summary>
abstract class JsonShape
{
    static readonly ConcurrentDictionary<Type, JsonShape?> Shapes = new()
    {
        [typeof(string)] = new TextShape(),
        [typeof(bool)] = new FlagShape(),
        [typeof(sbyte)] = new NumberShape<sbyte>(),
        [typeof(byte)] = new NumberShape<byte>(),
        [typeof(short)] = new NumberShape<short>(),
        [typeof(ushort)] = new NumberShape<ushort>(),
        [typeof(int)] = new NumberShape<int>(),
        [typeof(uint)] = new NumberShape<uint>(),
        [typeof(long)] = new NumberShape<long>(),
        [typeof(ulong)] = new NumberShape<ulong>(),
        [typeof(float)] = new NumberShape<float>(),
        [typeof(double)] = new NumberShape<double>(),
        [typeof(Vector2)] = new PartsShape<Vector2>(["x", "y"], v => [v.X, v.Y], p => new(p[0], p[1])),
        [typeof(Vector3)] = new PartsShape<Vector3>(["x", "y", "z"], v => [v.X, v.Y, v.Z], p => new(p[0], p[1], p[2])),
        [typeof(Vector4)] =
            new PartsShape<Vector4>(["x", "y", "z", "w"], v => [v.X, v.Y, v.Z, v.W], p => new(p[0], p[1], p[2], p[3])),
        [typeof(Color)] =
            new PartsShape<Color>(["r", "g", "b", "a"], v => [v.R, v.G, v.B, v.A], p => new(p[0], p[1], p[2], p[3])),
        [typeof(Rect)] = new PartsShape<Rect>(["x", "y", "width", "height"], v => [v.X, v.Y, v.Width, v.Height],
            p => new(p[0], p[1], p[2], p[3])),
    };

    /// <summary>The shape of a type; none for types that have no form in JSON.</summary>
    public static JsonShape? Of(Type type) => Shapes.GetOrAdd(type, static type =>
    {
        if (type.IsEnum) return new EnumShape(type);
        if (type.IsArray) return type.GetArrayRank() == 1 ? ListShape.Of(type, type.GetElementType()!) : null;
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return ListShape.Of(type, type.GetGenericArguments()[0]);
        return RecordShape.CanDescribe(type) ? new RecordShape(type) : null;
    });

    /// <summary>
    /// Reads a value. The reader stands on its first token and is left on its last. Null is returned for null and for
    /// a value of another kind, which is skipped.
    /// </summary>
    /// <param name="present">The present value, if <see cref="IsFilled"/> is true.</param>
    public abstract object? Read(ref Utf8JsonReader reader, object? present);

    /// <summary>
    /// Whether reading changes the present value instead of replacing it. Parts that the text doesn't contain then stay
    /// as they are.
    /// </summary>
    public virtual bool IsFilled => false;

    public abstract void Write(JsonText text, object? value);

    /// <summary>The value that replaces null for texts and lists; null if null is allowed.</summary>
    public virtual object? Empty => null;
}
