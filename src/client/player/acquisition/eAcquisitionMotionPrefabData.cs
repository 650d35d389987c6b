/*
 * Maps each motion to the path of its prefab: the gacha motion has one per rarity, named by the
 * rarity's idName, the skeleton is shared, and None and Max give an empty path.
 */
namespace kvo.client.player;

public enum eAcquisitionMotionPrefabData { None = -1, Action_Gacha_C = 0, Action_Character_Skeleton = 1, Max = 2 }

public static class cAcquisitionMotionPrefabDataExpand
{
    /// <summary>The path of a motion's template; empty when it has none.</summary>
    public static string GetPrefabPath(this eAcquisitionMotionPrefabData type, Rarity? rarity) => type switch
    {
        eAcquisitionMotionPrefabData.Action_Gacha_C =>
            string.Format("Motion/Gacha_C/Gacha_C_{0}.prefab", rarity?.idName),
        eAcquisitionMotionPrefabData.Action_Character_Skeleton => "Motion/Gacha_C/Character_Skeleton.prefab",
        _ => "",
    };
}
