namespace kvo.database;

/// <summary>A look of a unit. Skin 0 is the one that everybody has.</summary>
public sealed class cUnitSkin
{
    public int unit_card_id;
    public int skin_id;
    public int resource_id;
    public bool is_restricted;
    public int change_voice; // 0 or less: speaks like the unit itself
    public string name = "";
    public string description = "";
    public string profile = "";
}
