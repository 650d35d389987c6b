/*
 * Returns the requested preferences that are stored. The names are checked first, so one undefined
 * name refuses the whole request, while a name without a stored value is left out.
 */
using kvo.api;

namespace kvo.server.rules.player;

sealed class GetPreferences : Rule<KvoGetPrefsListRequest, GetPrefsListResponse200Data>
{
    protected override GetPrefsListResponse200Data Answer(KvoGetPrefsListRequest request, Call call)
    {
        string[] names = request.prefs_names ?? [];
        foreach (string name in names) Preferences.Check(request.owner_domain, request.owner_id, name);
        return new GetPrefsListResponse200Data([.. names.Select(call.Player.Preferences.Find).OfType<Prefs>()]);
    }
}
