using kvo.api.protection;
using kvo.server.accounts;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.hosting;

/// <summary>A request without its protection, and what it takes to protect the reply for the same caller.</summary>
/// <param name="Session">The player who asks; nobody before the login.</param>
/// <param name="Signed">The text and the key, if the request was signed.</param>
sealed record OpenedRequest(RequestBasic Request, Session? Session = null, SignedBody? Signed = null) : IDisposable
{
    public void Dispose() => Signed?.Sender.Dispose();
}
