using kvo.api;

namespace kvo.server.hosting;

/// <summary>Something that goes wrong on purpose, so that the client can show how it copes.</summary>
/// <param name="Path">The operation that the fault happens to, empty for any; or how the paths of files begin, such as
/// "assetbundles/".</param>
/// <param name="Times">How many requests the fault happens to.</param>
/// <param name="Delay">How long a slow answer takes.</param>
/// <param name="Status">The HTTP status of a refused request.</param>
/// <param name="Code">The status code inside the reply.</param>
public sealed record Fault(FaultKind Kind, string Path = "", int Times = 1, TimeSpan Delay = default,
    int Status = 0, int Code = 0)
{
    public static readonly Fault NoAnswer = new(FaultKind.NoAnswer);
    public static readonly Fault LostReply = new(FaultKind.LostReply);
    public static readonly Fault CutLine = new(FaultKind.CutLine);
    public static readonly Fault HalfReply = new(FaultKind.HalfReply);
    public static readonly Fault Nonsense = new(FaultKind.Nonsense);
    public static readonly Fault NewToken = new(FaultKind.NewToken);

    public static readonly Fault Broken = new(FaultKind.Refused, Status: 500);
    public static readonly Fault Maintenance = new(FaultKind.Refused, Status: 503, Code: ApiCodes.Maintenance);
    public static readonly Fault ClientTooOld = new(FaultKind.Refused, Status: 400, Code: ApiCodes.ClientTooOld);
    public static readonly Fault AssetsChanged = new(FaultKind.Refused, Status: 400, Code: ApiCodes.AssetsChanged);

    /// <summary>The request is carried out, and its reply asks for the same one again.</summary>
    public static readonly Fault AskAgain = new(FaultKind.Remark, Code: ApiCodes.AskAgain);

    /// <summary>The request is carried out, and its reply has the player confirm a notice.</summary>
    public static readonly Fault Notice = new(FaultKind.Remark, Code: ApiCodes.Notice);

    public static Fault SlowAnswer(TimeSpan delay) => new(FaultKind.SlowAnswer, Delay: delay);
}
