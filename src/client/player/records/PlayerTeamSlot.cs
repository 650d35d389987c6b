namespace ServerData;

/// <summary>The places of a deck: the numbers of the player's units, 0 for an empty place.</summary>
public sealed class PlayerTeamSlot
{
    public const int Count = kvo.api.WireLimits.UnitsInDeck;

    public int[] slot = new int[Count];
    public int bom;

    public PlayerTeamSlot() { }

    /// <param name="texts">"3:22" is unit 22 in place 3, "B0:7" support unit 7. Others are ignored, so that a wrong
    /// one can't spoil the deck.</param>
    public PlayerTeamSlot(IEnumerable<string> texts)
    {
        foreach (string text in texts)
            if (!Take(text)) Log.Error($"\"{text}\" is no place in a deck");
    }

    bool Take(string text)
    {
        if (text.Split(':') is not [var place, var id] || !int.TryParse(id, out int unit)) return false;

        if (place.StartsWith('B'))
        {
            bom = unit;
            return true;
        }
        if (!int.TryParse(place, out int index) || index is < 0 or >= Count) return false;

        slot[index] = unit;
        return true;
    }
}
