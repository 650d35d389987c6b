/*
 * Tells whether a costume is restricted, by its picture number or by its item name.
 */
namespace kvo.client.player;

/// <summary>Costumes that a player can have although they may not be shown.</summary>
public static class RestrictedCostumeChecker
{
    static cUnitSkin[] Costumes => GameDataFactory.Instance.UnitSkinTable.table;

    public static bool IsRestrictedCostumeResourceId(int resourceId) =>
        GameDataFactory.Instance.Tables.IsRestrictedCostumeResourceId(resourceId);

    /// <summary>
    /// The name must have the costume prefix and end like ".1201_3" for card 1201, skin 3. The dot
    /// keeps card 201 from matching. Null gives false.
    /// </summary>
    public static bool IsRestrictedCostumeItemName(string? itemName) =>
        itemName?.StartsWith(cWalletManager.UnitSkinItem, StringComparison.Ordinal) == true
        && Array.Exists(Costumes, costume => costume.is_restricted
            && itemName.EndsWith($".{costume.unit_card_id}_{costume.skin_id}", StringComparison.Ordinal));
}
