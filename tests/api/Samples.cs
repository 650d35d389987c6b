/*
 * Builds test records by reflection. The types come from the assembly of Reply, each is filled
 * through its constructor, and Make and Value call each other for nested records. The caller's
 * Random decides every value, so a seeded one repeats the same records.
 */
using System.Reflection;
using kvo.api.json;

namespace kvo.api.tests;

/// <summary>Records of all classes on the wire, filled with random values: complete, or with missing parts.</summary>
static class Samples
{
    static readonly string[] Texts =
        ["", "unit_deck", "0:15", "よろしく\nお願い\"します\"", "a\\b\tc\u0001 <&> é", "{\"A\":[1]}"];

    /// <summary>Every class with a formatter, except for lists.</summary>
    public static readonly Type[] Records = [.. typeof(Reply).Assembly.GetTypes()
        .Where(type => type is { IsAbstract: false, IsGenericType: false }
            && GeneratedResolver_KVOPRODUCTGetFormatterHelper.GetFormatter(type) is not null)];

    /// <summary>
    /// Takes the constructor with the most parameters, so that a shorter one can't leave parts
    /// unset.
    /// </summary>
    public static object Make(Type record, Random random)
    {
        ConstructorInfo constructor = record.GetConstructors().MaxBy(one => one.GetParameters().Length)!;
        return constructor.Invoke(
            [.. constructor.GetParameters().Select(parameter => Value(parameter.ParameterType, random))]);
    }

    static object? Value(Type type, Random random)
    {
        // The shift varies the magnitude: a shift by 0 keeps the full range, one by 31 leaves only
        // 0 or -1.
        if (type == typeof(int)) return random.Next(int.MinValue, int.MaxValue) >> random.Next(32);
        if (type == typeof(long)) return random.NextInt64(long.MinValue, long.MaxValue) >> random.Next(64);
        if (type == typeof(bool)) return random.Next(2) == 1;
        if (random.Next(4) == 0) return null;    // also ends records that hold themselves
        if (type == typeof(string)) return Texts[random.Next(Texts.Length)];
        if (!type.IsArray) return Make(type, random);

        Type element = type.GetElementType()!;
        // Nulls are dropped, so an array has zero to two elements and none of them is null.
        object?[] values = [.. Enumerable.Range(0, random.Next(3)).Select(_ => Value(element, random))
            .Where(value => value is not null)];
        Array array = Array.CreateInstance(element, values.Length);
        values.CopyTo(array, 0);
        return array;
    }
}
