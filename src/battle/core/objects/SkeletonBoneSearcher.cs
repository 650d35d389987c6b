namespace kvo.battle;

/// <summary>Finds the bones of a figure, for effects and missiles.</summary>
public static class SkeletonBoneSearcher
{
    /// <inheritdoc cref="FieldObject.GetBonePosition"/>
    public static Vector2 GetBonePosition(this FieldObject target, eBoneType boneType) =>
        target.GetBonePosition(boneType.GetBoneTypeName());

    /// <summary>The name of the bone in the figures; empty for the figure's own place.</summary>
    public static string GetBoneTypeName(this eBoneType boneType) => boneType switch
    {
        eBoneType.Leg => "EF_Leg",
        eBoneType.Target => "EF_target",
        eBoneType.EnchantGround => "Token_E_Ground",
        eBoneType.EnchantFly => "Token_E_Float",
        _ => "",
    };
}
