using System.Security.Cryptography;
using System.Text;

namespace kvo.client;

/// <summary>Small operations on data that many look-ups need.</summary>
public static class cDataUtl
{
    static readonly DateTime Endless = new(9999, 12, 31, 23, 59, 59);

    /// <summary>
    /// The value of a key. A missing key is added with the default value, which it keeps even if the next caller has
    /// another default.
    /// </summary>
    public static TValue? GetData<TKey, TValue>(IDictionary<TKey, TValue?>? param, TKey key, TValue? def = default)
        where TKey : notnull
    {
        if (param == null) return def;
        if (param.TryGetValue(key, out var value)) return value;

        return param[key] = def;
    }

    public static void SetData<TKey, TValue>(IDictionary<TKey, TValue>? param, TKey key, TValue value)
        where TKey : notnull => param?[key] = value;

    /// <summary>Picks up to this many elements in random order. Each enumeration picks anew.</summary>
    public static IEnumerable<T> Random<T>(IEnumerable<T> source, int count)
    {
        ArgumentNullException.ThrowIfNull(source);
        return source.OrderBy(static _ => System.Random.Shared.NextDouble()).Take(count);
    }

    public static int ToInt(string? val, int defaultVal = 0) => int.TryParse(val, out int number) ? number : defaultVal;

    /// <summary>Whether the value contains at least one of these flags completely.</summary>
    public static bool HasFlags<T>(T param, params T[] flags) where T : struct, Enum =>
        flags.Any(flag => param.HasFlag(flag));

    /// <summary>Joins texts with "_". An empty part after the first one still adds its separator.</summary>
    public static string MakeKeyString(params object?[]? args0)
    {
        var key = new StringBuilder();
        foreach (var part in args0 ?? [])
        {
            if (key.Length > 0) key.Append('_');
            key.Append($"{part}");
        }
        return key.ToString();
    }

    public static string GetParentName(Type t0) => t0.Name;

    /// <summary>The name of a path's bundle. The path has to be in lower case.</summary>
    public static string GetAssetBundleName(string path) => GetMD5String(path.Replace('/', '-'));

    public static string GetMD5String(string source) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(source)));

    /// <summary>Whether a date isn't set, or stands for "no end".</summary>
    public static bool IsExpireDate(DateTime time) => time <= DateTime.MinValue || time >= Endless;
}
