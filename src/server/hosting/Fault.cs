using kvo.api;

namespace kvo.server.hosting;

/// <summary>A simulated fault, to see how the client reacts.</summary>
/// <param name="Path">The operation in which the fault happens, empty for any; or the beginning of a file's path, such
/// as "assetbundles/".</param>
/// <param name="Times">The number of requests in which the fault happens.</param>
/// <param name="Delay">The time until a slow reply is sent.</param>
/// <param name="Status">The HTTP status of a refused request.</param>
/// <param name="Code">The status code inside the reply.</param>
public sealed record Fault(FaultKind Kind, string Path = "", int Times = 1, TimeSpan Delay = default,
    int Status = 0, int Code = 0)
{
    public static readonly Fault NoAnswer = new(FaultKind.NoAnswer);
    public static readonly Fault LostReply = new(FaultKind.LostReply);
    public static readonly Fault CutLine = new(FaultKind.CutLine);
    public static readonly Fault CutReply = new(FaultKind.CutReply);
    public static readonly Fault HalfReply = new(FaultKind.HalfReply);
    public static readonly Fault Nonsense = new(FaultKind.Nonsense);
    public static readonly Fault NewToken = new(FaultKind.NewToken);

    public static readonly Fault Broken = new(FaultKind.Refused, Status: 500);
    public static readonly Fault Maintenance = new(FaultKind.Refused, Status: 503, Code: ApiCodes.Maintenance);
    public static readonly Fault ClientTooOld = new(FaultKind.Refused, Status: 400, Code: ApiCodes.ClientTooOld);
    public static readonly Fault AssetsChanged = new(FaultKind.Refused, Status: 400, Code: ApiCodes.AssetsChanged);

    /// <summary>The request is carried out, and the client has to send it again.</summary>
    public static readonly Fault AskAgain = new(FaultKind.Remark, Code: ApiCodes.AskAgain);

    /// <summary>The request is carried out, and the player has to confirm a message.</summary>
    public static readonly Fault Notice = new(FaultKind.Remark, Code: ApiCodes.Notice);

    public static Fault SlowAnswer(TimeSpan delay) => new(FaultKind.SlowAnswer, Delay: delay);
}
