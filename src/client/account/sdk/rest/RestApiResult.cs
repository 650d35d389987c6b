using System.Text;

namespace Vantor.Sdk;

/// <summary>A reply whose entry is one object.</summary>
public class RestApiSimplexResult<T>
{
    public int statusCode;
    public int? totalResults, itemsPerPage, startIndex;
    public T? entry;

    public static implicit operator RestApiResult<T>(RestApiSimplexResult<T> one) => new()
    {
        statusCode = one.statusCode,
        totalResults = one.totalResults,
        itemsPerPage = one.itemsPerPage,
        startIndex = one.startIndex,
        entry = [one.entry!],
    };
}

/// <summary>A reply with a list of entries, or one page of it.</summary>
public sealed class RestApiResult<T> : RestApiSimplexResult<List<T>>
{
    public List<T>? GetEntry() => entry;
    public T? GetFirstEntry() => entry is [var first, ..] ? first : default;

    public RestApiResult<U> Convert<U>(Func<T, U> converter) => new()
    {
        statusCode = statusCode,
        totalResults = totalResults,
        itemsPerPage = itemsPerPage,
        startIndex = startIndex,
        entry = entry?.ConvertAll(value => converter(value)),
    };

    /// <summary>Reads a reply, which may contain a list, one object or nothing.</summary>
    internal static RestApiResult<T> Read(RawResult reply)
    {
        string text = Encoding.UTF8.GetString(reply.body);
        object? tree = text == "" ? null : JsonTree.Read(text);
        var result = (tree as OrderedDictionary<string, object?>)?.GetValueOrDefault("entry") switch
        {
            List<object?> => JsonMapperSettings.Mapper.Read<RestApiResult<T>>(tree)!,
            OrderedDictionary<string, object?> => JsonMapperSettings.Mapper.Read<RestApiSimplexResult<T>>(tree)!,
            _ => new RestApiResult<T>(),
        };
        result.statusCode = reply.statusCode;
        return result;
    }
}
