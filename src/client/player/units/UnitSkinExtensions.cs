namespace kvo.client.player;

public static class UnitSkinExtensions
{
    /// <summary>A costume that may be owned, but not shown.</summary>
    public static bool IsRestrictedResource(this cUnitSkinTable skins, int resourceId) =>
        Array.Find(skins.table, skin => skin.resource_id == resourceId) is { is_restricted: true };
}
