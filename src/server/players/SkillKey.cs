namespace kvo.server.players;

/// <summary>The item that unlocks the second or third skill of a unit, such as "item.exskill_key.16-2".</summary>
public readonly record struct SkillKey(int Card, int Slot)
{
    const string Prefix = "item.exskill_key.";

    /// <summary>The bit of the unit that says whether the skill is unlocked. The first skill always is.</summary>
    public int Flag => FlagOf(Slot);

    public static int FlagOf(int slot) => slot < 2 ? 0 : 1 << (slot - 2);

    public static SkillKey? Parse(string rid)
    {
        int line = rid.LastIndexOf('-');
        return rid.StartsWith(Prefix) && line > Prefix.Length
            && int.TryParse(rid.AsSpan(Prefix.Length, line - Prefix.Length), out int card)
            && int.TryParse(rid.AsSpan(line + 1), out int slot)
            && slot is >= 1 and <= 3
            ? new SkillKey(card, slot)
            : null;
    }
}
