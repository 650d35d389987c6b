using System.Globalization;
using kvo.api;

namespace kvo.server.rules.decks;

/// <summary>The units in a deck. "0:15" is unit 15 in the first place, "B0:7" support unit 7.</summary>
public sealed record DeckSlots(IReadOnlyDictionary<int, int> Units, int SupportUnit)
{
    /// <summary>Reads the slots; null for texts that no client writes.</summary>
    public static DeckSlots? Parse(string[]? slots)
    {
        var units = new Dictionary<int, int>();
        int supportUnit = 0;
        foreach (string slot in slots ?? [])
        {
            if (slot.Split(':') is not [var place, var id]
                || !int.TryParse(id, NumberStyles.None, null, out int instance))
                return null;

            if (place == "B0" && supportUnit == 0) supportUnit = instance;
            else if (int.TryParse(place, NumberStyles.None, null, out int number)
                && number < WireLimits.UnitsInDeck && units.TryAdd(number, instance))
                continue;
            else return null;
        }
        return new DeckSlots(units, supportUnit);
    }
}
