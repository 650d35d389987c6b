/*
 * Logs a device in with the id and password of its account, after taking the handshake token for
 * the login purpose. The reply carries the new token and the session's password.
 */
using kvo.api;

namespace kvo.server.rules.account;

sealed class LogIn : Rule<KvoLoginByClientCredentialRequest, LoginByClientCredentialResponse200Data>
{
    protected override LoginByClientCredentialResponse200Data Answer(
        KvoLoginByClientCredentialRequest request, Call call)
    {
        if (!call.World.Handshakes.Take(request.token ?? "", Handshake.LogIn, call.Moment))
            throw Refusal.Invalid("the handshake is too old");

        // Only a null result becomes UnknownLogin, on which the client offers to begin anew.
        var (token, session) =
            call.World.Accounts.LogIn(request.id ?? "", request.psw ?? "", call.World.AssetVersion, call.Now)
            ?? throw Refusal.UnknownLogin("id and password don't fit");
        return new LoginByClientCredentialResponse200Data(token, session.Password);
    }
}
