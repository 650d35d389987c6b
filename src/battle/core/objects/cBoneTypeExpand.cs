namespace kvo.battle;

public static class cBoneTypeExpand
{
    /// <summary>As figures call it; empty for the figure's own place.</summary>
    public static string GetBoneTypeName(this eBoneType boneType) => boneType switch
    {
        eBoneType.Leg => "EF_Leg",
        eBoneType.Target => "EF_target",
        eBoneType.EnchantGround => "Token_E_Ground",
        eBoneType.EnchantFly => "Token_E_Float",
        _ => "",
    };
}
