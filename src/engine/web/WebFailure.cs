namespace kvo.engine.web;

public enum WebFailure
{
    None,

    /// <summary>There was no reply: no connection, an unknown host, or an address that can't be used.</summary>
    Connection,

    /// <summary>The whole exchange took longer than allowed.</summary>
    TimeLimit,

    /// <summary>The reply's status is 400 or above; headers and body are there.</summary>
    Status,

    /// <summary>The reply is incomplete: status and headers are there, but not the whole body.</summary>
    Body,
}
