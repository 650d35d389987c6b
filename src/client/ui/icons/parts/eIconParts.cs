/*
 * Maps each kind of icon part to its template path and to the name of its object below the icon.
 * Both lookups read one table, so a new part needs a single entry there, and a kind without an
 * entry, such as None, gives an empty string.
 */
namespace kvo.client.ui;

/// <summary>What icons can carry beside their pictures.</summary>
public enum eIconParts
{
    None = 0, UnitBase = 1, ItemBase = 2, UnitRental = 3, Token = 4, Story = 5, RightTopText = 6,
    CenterText = 7, Check = 8
}

public static class cIconParts
{
    /// <summary>The template, and the name of the object below the icon.</summary>
    static readonly Dictionary<eIconParts, (string Template, string Name)> Parts = new()
    {
        [eIconParts.UnitBase] = ("Icon_Face_Unit", "Icon_Face"),
        [eIconParts.ItemBase] = ("Icon_Face_Item", "Icon_Item"),
        [eIconParts.UnitRental] = ("Icon_Rental", "Icon_Rental"),
        [eIconParts.Token] = ("Icon_Parts_Token", "Icon_Parts_Token"),
        [eIconParts.Story] = ("Icon_Parts_Story", "Icon_Parts_Story"),
        [eIconParts.RightTopText] = ("Icon_Parts_RightTopText", "Icon_Parts_RightTopText"),
        [eIconParts.CenterText] = ("Icon_Parts_CenterText", "Icon_Parts_CenterText"),
        [eIconParts.Check] = ("Icon_Parts_Check", "Icon_Parts_Check"),
    };

    public static string GetPrefabName(eIconParts parts) =>
        Parts.TryGetValue(parts, out var part) ? $"UI/Icon/{part.Template}.prefab" : "";
    /// <summary>
    /// The name can differ from the template's: UnitBase loads Icon_Face_Unit but its object is
    /// called Icon_Face.
    /// </summary>
    public static string GetPartsName(eIconParts parts) => Parts.TryGetValue(parts, out var part) ? part.Name : "";
}
