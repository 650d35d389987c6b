namespace kvo.server.hosting;

public enum FaultKind
{
    /// <summary>The request isn't carried out, and there is no reply.</summary>
    NoAnswer,

    /// <summary>The request is carried out, but there is no reply.</summary>
    LostReply,

    SlowAnswer,

    /// <summary>The connection breaks before the request is carried out.</summary>
    CutLine,

    /// <summary>The connection breaks after the request was carried out, and before the reply.</summary>
    CutReply,

    /// <summary>The connection breaks in the middle of the reply.</summary>
    HalfReply,

    /// <summary>The reply is unreadable.</summary>
    Nonsense,

    Refused,

    /// <summary>A successful reply with a special status code.</summary>
    Remark,

    /// <summary>The reply contains a new access token.</summary>
    NewToken,
}
