/*
 * Leaves the skip to call.Tutorial and returns no data.
 */
using kvo.api;

namespace kvo.server.rules.player;

sealed class SkipTutorial : Rule<KvoSkipTutorialRequest>
{
    protected override void Answer(KvoSkipTutorialRequest request, Call call) => call.Tutorial.Skip();
}
