/*
 * Maps the slots 0 to 3 to the fields A to D, and finds the equipment pattern for a unit's card
 * and rank. The -1 that SlotOf gives for a wrong name is harmless to Get, which returns 0, and to
 * Put, which does nothing.
 */
using kvo.api;
using kvo.database;
using kvo.server.data;

namespace kvo.server.players;

/// <summary>The four slots of a unit's equipment, A to D, and the gear for them.</summary>
public static class Gear
{
    /// <summary>
    /// Only a single capital letter counts: "C" gives 2, but "c", "AB" and null give -1.
    /// </summary>
    public static int SlotOf(string? name) => name is ['A' or 'B' or 'C' or 'D'] ? name[0] - 'A' : -1;

    public static int Get(this GearSet gear, int slot) =>
        slot switch { 0 => gear.A, 1 => gear.B, 2 => gear.C, 3 => gear.D, _ => 0 };

    public static void Put(this GearSet gear, int slot, int id)
    {
        switch (slot)
        {
            case 0: gear.A = id; break;
            case 1: gear.B = id; break;
            case 2: gear.C = id; break;
            case 3: gear.D = id; break;
        }
    }

    /// <summary>
    /// Null when the card, its job at this rank, or a pattern is missing; of several patterns the
    /// first counts.
    /// </summary>
    public static cEquipmentRankPattern? PatternOf(this GameData data, PlayerUnit unit) =>
        data.UnitCards.TryGetValue(unit.card_id, out var card) && data.Jobs.GetData(card.classId + unit.rank) is { } job
            ? data.EquipmentPatterns.GetPatterns(job.equipmentPattern).FirstOrDefault()
            : null;
}
