/*
 * Maps the slot numbers 1 to 4 to the fields s1 to s4. For any other number Get returns 0 and Put
 * does nothing, so a caller that must reject wrong slots has to check them itself.
 */
using kvo.api;

namespace kvo.server.players;

/// <summary>The four slots for abilities, counted from 1 as in requests.</summary>
public static class AbilitySlots
{
    public static int Get(this PlayerUnitAa abilities, int slot) =>
        slot switch { 1 => abilities.s1, 2 => abilities.s2, 3 => abilities.s3, 4 => abilities.s4, _ => 0 };

    public static void Put(this PlayerUnitAa abilities, int slot, int ability)
    {
        switch (slot)
        {
            case 1: abilities.s1 = ability; break;
            case 2: abilities.s2 = ability; break;
            case 3: abilities.s3 = ability; break;
            case 4: abilities.s4 = ability; break;
        }
    }
}
