using Vantor.Sdk.Api;

namespace Vantor.Sdk;

using Pairs = IEnumerable<KeyValuePair<string, string?>>;

/// <summary>
/// Collects the parameters of a request. Each resource has its own builder, with the parameters that it understands.
/// </summary>
public abstract class QueryParameterBuilder
{
    readonly OrderedDictionary<string, object?> _parameters = [];

    /// <summary>All parameters in the order in which they were first set.</summary>
    public List<KeyValuePair<string, string?>> Build() =>
        [.. _parameters.Select(static pair => new KeyValuePair<string, string?>(pair.Key, ToString(pair.Value)))];

    public static string? ToString(object? value) => VantorRequest.ToString(value);

    public static string ToQueryString(Pairs pairs) =>
        string.Join('&', pairs.Where(static pair => pair.Value != null).Select(static pair =>
            $"{NetUtility.EscapeUriDataString(pair.Key)}={NetUtility.EscapeUriDataString(pair.Value!)}"));

    protected string? FilterBy => Get<string>("filterBy");
    protected string? FilterValue => Get<string>("filterValue");

    /// <summary>The list itself, so that names can be added. Reading it makes it part of the request.</summary>
    protected List<string> Fields
    {
        get
        {
            if (Get<List<string>>("fields") is { } fields) return fields;

            _parameters["fields"] = fields = [];
            return fields;
        }
        set => _parameters["fields"] = value;
    }

    protected T? Get<T>(string key) => _parameters.GetValueOrDefault(key) is T value ? value : default;
    protected void Set(string key, object? value) => _parameters[key] = value;
    protected void Clear(string key) => _parameters.Remove(key);

    protected void SetFilter(string? by, string? operation, string? value)
    {
        Set("filterBy", by);
        Set("filterOp", operation);
        Set("filterValue", value);
    }
}

public sealed class PeopleQueryParameterBuilder : QueryParameterBuilder
{
    const string HasApp = "hasApp";

    public List<string> fields { get => Fields; set => Fields = value; }
    public int? count { get => Get<int?>(nameof(count)); set => Set(nameof(count), value); }
    public int? startIndex { get => Get<int?>(nameof(startIndex)); set => Set(nameof(startIndex), value); }

    /// <summary>True for players who have the game, false for those who don't; null for all.</summary>
    public bool? hasApp
    {
        get => FilterBy == HasApp ? FilterValue == "true" : null;
        set
        {
            if (value is { } has) SetFilter(HasApp, "equals", has ? "true" : "false");
            else SetFilter(null, null, null);
        }
    }
}

public sealed class AppDataQueryParameterBuilder : QueryParameterBuilder
{
    public List<string> fields { get => Fields; set => Fields = value; }
}

public sealed class InspectionQueryParameterBuilder : QueryParameterBuilder;

public sealed class BlocklistQueryParameterBuilder : QueryParameterBuilder
{
    public int? count { get => Get<int?>(nameof(count)); set => Set(nameof(count), value); }
    public int? startIndex { get => Get<int?>(nameof(startIndex)); set => Set(nameof(startIndex), value); }
}

public sealed class ThumbnailQueryParameterBuilder : QueryParameterBuilder
{
    static readonly string[] Sizes = ["small", "normal", "large", "huge"];

    public Thumbnail.Size? size
    {
        get => Array.IndexOf(Sizes, Get<string>(nameof(size))) is >= 0 and var index ? (Thumbnail.Size)index : null;
        set
        {
            if (value is not { } wanted) Clear(nameof(size));
            else if (Enum.IsDefined(wanted)) Set(nameof(size), Sizes[(int)wanted]);
            else throw new ArgumentOutOfRangeException(nameof(value));
        }
    }

    public bool fitSmall
    {
        get => Get<string>("fit_small") == "on";
        set
        {
            if (value) Set("fit_small", "on");
            else Clear("fit_small");
        }
    }
}
