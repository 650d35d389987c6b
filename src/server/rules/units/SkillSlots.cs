using kvo.api;
using kvo.server.players;

namespace kvo.server.rules.units;

/// <summary>The three skills of a unit, counted from 1. The first is always unlocked, the others need a key.</summary>
static class SkillSlots
{
    public static bool IsOpen(PlayerUnit unit, int slot) =>
        slot is >= 1 and <= 3 && (unit.flags & SkillKey.FlagOf(slot)) == SkillKey.FlagOf(slot);

    public static int LevelOf(PlayerUnit unit, int slot) =>
        slot switch { 1 => unit.exskill_lv, 2 => unit.exskill_lv_2, _ => unit.exskill_lv_3 };

    public static void Raise(PlayerUnit unit, int slot)
    {
        if (slot == 1) unit.exskill_lv++;
        else if (slot == 2) unit.exskill_lv_2++;
        else unit.exskill_lv_3++;
    }
}
