using System.Text;

namespace Vantor.Sdk.Api;

public sealed class VantorPeopleRequest : VantorRequest<VantorPeopleResponse>
{
    public VantorPeopleRequest(VantorApi api) : base(api) => Fields = [];

    public string? Guid { get; set; }
    public string? Selector { get; set; }
    public string? Pid { get; set; }

    public string? Format { get => GetParameter<string>("format"); set => Parameters["format"] = value; }
    public List<string> Fields { get => GetParameter<List<string>>("fields")!; set => Parameters["fields"] = value; }
    public int Count { get => GetParameter<int>("count"); set => Parameters["count"] = value; }
    public int StartIndex { get => GetParameter<int>("startIndex"); set => Parameters["startIndex"] = value; }
    public string? FilterBy { get => GetParameter<string>("filterBy"); set => Parameters["filterBy"] = value; }
    public string? FilterOp { get => GetParameter<string>("filterOp"); set => Parameters["filterOp"] = value; }
    public string? FilterValue { get => GetParameter<string>("filterValue"); set => Parameters["filterValue"] = value; }

    /// <summary>Whether only players who have the game are returned.</summary>
    public bool HasApp
    {
        get;
        set
        {
            field = value;
            (FilterBy, FilterOp, FilterValue) = value ? ("hasApp", "equals", "true") : (null, null, null);
        }
    }

    protected override void BuildEndpoint(UriBuilder uri) =>
        NetUtility.AppendSteps(uri, "people", Guid, Selector, Pid);

    protected override VantorPeopleResponse GetVantorResponse(RawResult raw) => new(Api, this, raw);
}

public sealed class VantorActivityRequest(VantorApi api) : VantorRequest<VantorActivityResponse>(api)
{
    public string Guid { get; set; } = RestApi.Guid.Me;
    public string Selector { get; set; } = RestApi.Selector.Self;
    public string? AppId { get; set; }
    public VantorActivity? Activity { get; set; }

    protected override void BuildEndpoint(UriBuilder uri) =>
        NetUtility.AppendSteps(uri, "activities", Guid, Selector, AppId);

    protected override string? GetJson() =>
        Activity == null ? null : JsonMapperSettings.Mapper.Write(Activity.Compat());

    protected override VantorActivityResponse GetVantorResponse(RawResult raw) => new(Api, this, raw);
}

public sealed class VantorMessageRequest(VantorApi api) : VantorRequest<VantorMessageResponse>(api)
{
    public string Guid { get; set; } = RestApi.Guid.Me;
    public string MessageCollectionId { get; set; } = RestApi.MsgCollId.Outbox;
    public VantorMessage? Message { get; set; }

    protected override void BuildEndpoint(UriBuilder uri) =>
        NetUtility.AppendSteps(uri, "messages", Guid, MessageCollectionId);

    protected override string? GetJson() =>
        Message == null ? null : JsonMapperSettings.Mapper.Write(Message.Compat());

    protected override VantorMessageResponse GetVantorResponse(RawResult raw) => new(Api, this, raw);
}

public sealed class VantorBlocklistRequest(VantorApi api) : VantorRequest<VantorBlocklistResponse>(api)
{
    public string? Guid { get; set; }
    public string Selector { get; set; } = RestApi.Selector.All;
    public string? Pid { get; set; }

    public string? Format { get => GetParameter<string>("format"); set => Parameters["format"] = value; }
    public List<string>? Fields { get => GetParameter<List<string>>("fields"); set => Parameters["fields"] = value; }
    public int Count { get => GetParameter<int>("count"); set => Parameters["count"] = value; }
    public int StartIndex { get => GetParameter<int>("startIndex"); set => Parameters["startIndex"] = value; }

    protected override void BuildEndpoint(UriBuilder uri) =>
        NetUtility.AppendSteps(uri, "blocklist", Guid, Selector, Pid);

    protected override VantorBlocklistResponse GetVantorResponse(RawResult raw) => new(Api, this, raw);
}

public sealed class VantorInspectionRequest(VantorApi api) : VantorRequest<VantorInspectionResponse>(api)
{
    public string AppId { get; set; } = RestApi.AppId.App;
    public string? TextId { get; set; }

    public string? Format { get => GetParameter<string>("format"); set => Parameters["format"] = value; }
    public string? Text { get => GetParameter<string>("data"); set => Parameters["data"] = value; }

    protected override void BuildEndpoint(UriBuilder uri) => NetUtility.AppendSteps(uri, "inspection", AppId, TextId);
    protected override VantorInspectionResponse GetVantorResponse(RawResult raw) => new(Api, this, raw);
}

public sealed class VantorThumbnailRequest(VantorApi api) : VantorRequest<VantorThumbnailResponse>(api)
{
    const string FitSmall = "fitSmall";

    public string AppId { get; set; } = RestApi.AppId.App;
    public List<string> Pid { get; } = [];

    public string? Format { get => GetParameter<string>("format"); set => Parameters["format"] = value; }
    public ThumbnailSize Size { get => GetParameter<ThumbnailSize>("size"); set => Parameters["size"] = value; }

    public bool IsFitSmall
    {
        get => GetParameter<string>(FitSmall) == "on";
        set
        {
            if (value) Parameters[FitSmall] = "on";
            else Parameters.Remove(FitSmall);
        }
    }

    protected override void BuildEndpoint(UriBuilder uri) =>
        NetUtility.AppendSteps(uri, "thumbnail", AppId, string.Join(',', Pid));

    protected override VantorThumbnailResponse GetVantorResponse(RawResult raw) => new(Api, this, raw);
}

/// <summary>Posts to a server of the game itself, by way of the platform's relay.</summary>
public sealed class VantorMakeRequest(VantorApi api) : VantorRequest<VantorMakeResponse>(api)
{
    public string CallbackUrl { get; set; } = "";
    public Dictionary<string, string?> PostData { get; set; } = [];

    protected override void BuildEndpoint(UriBuilder uri) { }
    protected override VantorMakeResponse GetVantorResponse(RawResult raw) => throw new NotImplementedException();

    protected override Observable<VantorMakeResponse> Send() =>
        RestApiHelper.Batch.PostMakeRequest(CallbackUrl, PostData).TimeLimit(TimeSpan.FromMilliseconds(Timeout))
            .Catch<MakeRequestResult, HttpException>(static error =>
            {
                if (error.result.statusCode == 405) SdkPlugin.OpenUpgradeDialogForGuest();
                return Observable.Return(new MakeRequestResult
                {
                    statusCode = error.result.statusCode,
                    body = Encoding.UTF8.GetString(error.result.body),
                });
            })
            .Select(result => new VantorMakeResponse(Api, this, result));
}
