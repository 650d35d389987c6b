/*
 * Sets and clears the protection of units; a missing list counts as empty, and an unknown unit
 * refuses the request.
 */
using kvo.api;

namespace kvo.server.rules.units;

sealed class ProtectUnits : Rule<KvoProtectUnitRequest>
{
    protected override void Answer(KvoProtectUnitRequest request, Call call)
    {
        foreach (int instance in request.protect_instance_ids ?? []) call.UnitOfPlayer(instance).is_protected = true;
        // This list comes second, so a unit named in both ends up unprotected.
        foreach (int instance in request.unprotect_instance_ids ?? []) call.UnitOfPlayer(instance).is_protected = false;
    }
}
