using kvo.api.protection;
using kvo.server.accounts;
using KvoServerApiInterface.Core.Domain.System;

namespace kvo.server.hosting;

/// <summary>A request without its protection, with what is needed to protect the reply.</summary>
/// <param name="Session">The player; null before the login.</param>
/// <param name="Signed">The text and the key, if the request was signed.</param>
sealed record OpenedRequest(RequestBasic Request, Session? Session = null, SignedBody? Signed = null) : IDisposable
{
    public void Dispose() => Signed?.Sender.Dispose();
}
