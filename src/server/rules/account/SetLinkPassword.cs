/*
 * Stores the password with which another device can take over this account, once LinkPasswords has
 * found it to be 8 to 12 ASCII letters or digits.
 */
using kvo.api;

namespace kvo.server.rules.account;

sealed class SetLinkPassword : Rule<KvoIssueDataLinkPasswordRequest, IssueDataLinkPasswordResponse200Data>
{
    protected override IssueDataLinkPasswordResponse200Data Answer(KvoIssueDataLinkPasswordRequest request, Call call)
    {
        if (!LinkPasswords.IsWellFormed(request.password))
            throw Refusal.Invalid("the password has to have 8 to 12 letters and digits");

        call.World.Links.Set(call.Player.Number, request.password!, call.Now);
        return new IssueDataLinkPasswordResponse200Data(0);
    }
}
