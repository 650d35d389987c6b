/*
 * Open serves both OpenPresent and OpenPresents. It finds the present, checks its expiry and the
 * room for it, then archives it and gives its content. One half of the returned pair is set and
 * the other is null. A refusal returns before Archive, so the present stays where it was.
 */
using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.presents;

/// <summary>Takes a present out of the box, or says why that isn't possible.</summary>
static class Opening
{
    public static (MessageOpenedResult? Success, MessageRejectedReason? Refused) Open(this Call call,
        string? box, int no)
    {
        string? reason = null;
        if (box != Boxes.Main || call.Player.Presents.Find(no) is not { } present)
            return (null, new MessageRejectedReason(box, no, "NOT_FOUND"));

        if (call.IsOver(present.ExpiresAt)) reason = "EXPIRED";
        else if (!HasRoom(call, present)) reason = "ASSET_CAPACITY_OVERFLOW";
        if (reason is not null) return (null, new MessageRejectedReason(box, no, reason));

        call.Delivery.Archive(present);
        return (new MessageOpenedResult(no, call.Delivery.Give(present.Rid, present.Count)), null);
    }

    /// <summary>
    /// Stamina and ordinary resources need room for the whole count: 5 don't go into 3 free places.
    /// For pexp it is enough to be below the level cap, and units and "bom." resources have no
    /// limit here.
    /// </summary>
    static bool HasRoom(Call call, Present present) => present.Rid switch
    {
        "wallet.instant.stamina" => call.Stamina.Room >= present.Count,
        "wallet.instant.pexp" => call.Rank.Level < call.Player.Experience.Value.level_cap,
        _ => present.Rid.StartsWith("unit.", StringComparison.Ordinal)
            || present.Rid.StartsWith("bom.", StringComparison.Ordinal)
            || call.Purse.Room(present.Rid) >= present.Count,
    };
}
