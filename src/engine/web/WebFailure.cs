namespace kvo.engine.web;

public enum WebFailure
{
    None,

    /// <summary>No reply came: no connection, no such host, an address that can't be asked.</summary>
    Connection,

    /// <summary>The whole exchange took longer than allowed.</summary>
    TimeLimit,

    /// <summary>The reply's status is 400 or above; headers and body are there.</summary>
    Status,

    /// <summary>The reply broke off: status and headers are there, the body isn't.</summary>
    Body,
}
