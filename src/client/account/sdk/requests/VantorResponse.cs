using System.Text;

namespace Vantor.Sdk.Api;

/// <summary>The reply to a request, successful or not.</summary>
public abstract class VantorResponse(VantorApi api, object request, RawResult raw)
{
    public VantorApi Api => api;
    public object SourceRequest => request;
    public int ResponseCode => raw.statusCode;
    public string? ErrorMessage { get; } = IsGood(raw) ? null : Encoding.UTF8.GetString(raw.body);
    public bool IsSuccess => IsGood(raw);

    static bool IsGood(RawResult raw) => raw.statusCode is >= 200 and <= 204;
}

/// <summary>A reply with a list. The list is empty if the platform has refused the request.</summary>
public abstract class VantorListResponse<TPlain, T> : VantorResponse
{
    protected VantorListResponse(VantorApi api, object request, RawResult raw, Func<TPlain, T> convert)
        : base(api, request, raw)
    {
        if (!IsSuccess) return;

        var result = RestApiResult<TPlain>.Read(raw);
        TotalResults = result.totalResults ?? 0;
        ItemsPerPage = result.itemsPerPage ?? 0;
        Entries = result.entry?.ConvertAll(entry => convert(entry)).AsReadOnly() ?? Entries;
    }

    public int TotalResults { get; }
    public int ItemsPerPage { get; }
    protected IReadOnlyList<T> Entries { get; } = [];
}

public sealed class VantorPeopleResponse(VantorApi api, object request, RawResult raw)
    : VantorListResponse<Person, VantorPerson>(api, request, raw, static person => person)
{
    public IReadOnlyList<VantorPerson> Persons => Entries;
}

public sealed class VantorBlocklistResponse(VantorApi api, object request, RawResult raw)
    : VantorListResponse<Blocklist, VantorBlocklistItem>(api, request, raw, static item => item)
{
    public IReadOnlyList<VantorBlocklistItem> Blocklist => Entries;
}

public sealed class VantorInspectionResponse(VantorApi api, object request, RawResult raw)
    : VantorListResponse<UserText, VantorUserText>(api, request, raw, static text => text)
{
    public IReadOnlyList<VantorUserText> UserTexts => Entries;
}

public sealed class VantorThumbnailResponse(VantorApi api, object request, RawResult raw)
    : VantorListResponse<Thumbnail, VantorThumbnail>(api, request, raw, static picture => picture)
{
    public IReadOnlyList<VantorThumbnail> Thumbnails => Entries;
}

public sealed class VantorActivityResponse(VantorApi api, object request, RawResult raw)
    : VantorResponse(api, request, raw);

public sealed class VantorMessageResponse(VantorApi api, object request, RawResult raw)
    : VantorResponse(api, request, raw);

/// <summary>The reply of the game's own server, by way of the relay.</summary>
public sealed class VantorMakeResponse : VantorResponse
{
    const string BadToken = "INVALID_SECURITY_TOKEN";

    public VantorMakeResponse(VantorApi api, object request, MakeRequestResult result)
        : base(api, request, new RawResult(result.statusCode, Encoding.UTF8.GetBytes(result.body ?? "")))
    {
        if (IsSuccess) (Code, Data) = (result.rc, result.body);
        else Data = ErrorMessage!.Contains(BadToken) ? $"{BadToken} セキュリティトークンが不正です" : ErrorMessage;
    }

    public int Code { get; }
    public string? Data { get; }
}
