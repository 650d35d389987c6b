/*
 * Trades a handshake token for a new account: the token that Handshake opened is taken for the
 * issue purpose, then the account is created and its id and password are returned.
 */
using kvo.api;

namespace kvo.server.rules.account;

sealed class IssueCredential : Rule<KvoIssueClientCredentialRequest, IssueClientCredentialResponse200Data>
{
    protected override IssueClientCredentialResponse200Data Answer(KvoIssueClientCredentialRequest request, Call call)
    {
        if (!call.World.Handshakes.Take(request.token ?? "", Handshake.Issue, call.Moment))
            throw Refusal.Invalid("the handshake is too old");

        var (id, password) = call.World.Accounts.Create(call.Now);
        return new IssueClientCredentialResponse200Data(id, password);
    }
}
