using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.player;

sealed class SkipTutorial : Rule<KvoSkipTutorialRequest>
{
    protected override void Answer(KvoSkipTutorialRequest request, Call call) => call.Tutorial.Skip();
}
