/*
 * Stores the account name once WriteAboutMe.CheckName has accepted it; a missing name is checked
 * as an empty text.
 */
using kvo.api;
using kvo.server.rules.social;

namespace kvo.server.rules.player;

sealed class SetNickname : Rule<KvoSetNicknameRequest>
{
    protected override void Answer(KvoSetNicknameRequest request, Call call)
    {
        string name = request.nickname ?? "";
        WriteAboutMe.CheckName(name);
        call.Player.Profile.Change().nickname = name;
    }
}
