using kvo.api;

namespace kvo.server.rules.account;

/// <summary>Begins a login. The token can be used for one new account and one login.</summary>
sealed class Handshake : Rule<KvoHandshakeRequest, HandshakeResponse200Data>
{
    public const string Issue = "issue", LogIn = "login";

    protected override HandshakeResponse200Data Answer(KvoHandshakeRequest request, Call call)
    {
        if (request.tms <= 0) throw Refusal.Invalid("the client's clock stands before 1970");

        return new HandshakeResponse200Data(call.World.Handshakes.Open(call.Moment, Issue, LogIn));
    }
}
