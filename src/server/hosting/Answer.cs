using System.Text;
using kvo.api;
using kvo.server.rules;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.hosting;

/// <summary>A reply before it is sent.</summary>
/// <param name="Rest">Everything after the status and the server's time. That time is always the moment of sending,
/// even if the reply is sent again.</param>
public sealed record Answer(int Status, byte[] Rest, int Code = 0, string Message = "")
{
    public static Answer Success(SyncData? sync, byte[]? data)
    {
        byte[] changes = sync is null ? "null"u8.ToArray() : KvoSerializer.Serialize(sync);
        return new Answer(200,
            [.. ",\"sync\":"u8, .. changes, .. ",\"log\":[]"u8,
            .. data is null ? [] : (byte[])[.. ",\"data\":"u8, .. data]]);
    }

    /// <summary>Creates a refusal in a form that the operation knows. Every operation knows status 400.</summary>
    public static Answer Refused(Refusal refusal, RequestBasic request) => refusal.Status switch
    {
        200 => Success(null, null) with { Code = ApiCodes.Notice, Message = refusal.Message },
        422 when request.ResponseTypes.ContainsKey(422) =>
            Failure(422, refusal.Message, $"{{\"rejected_reason\":\"{refusal.Word}\"}}"),
        401 when request.ResponseTypes.ContainsKey(401) => new Answer(401, [], 0, refusal.Message),
        _ => Invalid(refusal.Message, refusal.Code),
    };

    public static Answer Invalid(string message, int code = 0) => Failure(400, message, "{\"errors\":[]}", code);

    /// <summary>Creates a reply that lets the client show its maintenance message and ask again later.</summary>
    public static Answer Maintenance(string message) =>
        Failure(503, message,
            "{\"maintenance\":{\"mode\":\"MAINTENANCE\",\"message\":\"\",\"begin_of\":\"\",\"end_of\":\"\"}}",
            ApiCodes.Maintenance);

    public static Answer Failure(int status, string message, string data, int code = 0) =>
        new(status, [.. ",\"data\":"u8, .. Encoding.UTF8.GetBytes(data)], code, message);

    /// <summary>Writes the whole JSON of the reply.</summary>
    public byte[] Write(DateTimeOffset now) =>
    [
        .. "{\"status\":"u8,
        .. KvoSerializer.Serialize(new ApiStatus(Code, Message)),
        .. Status == 200 ? Encoding.ASCII.GetBytes($",\"timesync\":{now.ToUnixTimeSeconds()}") : [],
        .. Rest,
        .. "}"u8,
    ];
}
