namespace ServerData;

/// <summary>Who stands where: instance ids, 0 for an empty slot.</summary>
public sealed class PlayerTeamSlot
{
    public const int Count = 10;

    public int[] slot = new int[Count];
    public int bom;

    public PlayerTeamSlot() { }

    /// <param name="texts">"3:22" is unit 22 in slot 3, "B0:7" support unit 7. Others are skipped, so that one of them can't spoil a deck.</param>
    public PlayerTeamSlot(IEnumerable<string> texts)
    {
        foreach (string text in texts)
        {
            string[] parts = text.Split(':');
            if (parts.Length == 2 && int.TryParse(parts[1], out int value))
            {
                if (parts[0].StartsWith('B'))
                {
                    bom = value;
                    continue;
                }
                if (int.TryParse(parts[0], out int index) && index is >= 0 and < Count)
                {
                    slot[index] = value;
                    continue;
                }
            }
            Log.Error($"\"{text}\" is no place in a deck");
        }
    }
}
