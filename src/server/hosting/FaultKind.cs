namespace kvo.server.hosting;

public enum FaultKind
{
    /// <summary>The request gets lost; nobody answers.</summary>
    NoAnswer,

    /// <summary>The request is carried out, and nobody answers.</summary>
    LostReply,

    SlowAnswer,

    /// <summary>The connection breaks before anything happened.</summary>
    CutLine,

    /// <summary>The connection breaks in the middle of the reply.</summary>
    HalfReply,

    /// <summary>The reply is no reply.</summary>
    Nonsense,

    Refused,

    /// <summary>A successful reply with a status code of its own.</summary>
    Remark,

    /// <summary>The reply brings a new access token.</summary>
    NewToken,
}
