namespace kvo.client.battle.presentation;

/// <summary>Where effects and missiles find the bones of a figure.</summary>
public static class SkeletonBoneSearcher
{
    static readonly Dictionary<eBoneType, string> BoneTypeNameDictionary = new()
    {
        [eBoneType.Leg] = "EF_Leg",
        [eBoneType.Target] = "EF_target",
        [eBoneType.EnchantGround] = "Token_E_Ground",
        [eBoneType.EnchantFly] = "Token_E_Float",
    };

    public static string GetBoneTypeName(eBoneType boneType) => BoneTypeNameDictionary.GetValueOrDefault(boneType, "");

    /// <summary>Seen from the owner, in battle units of a map of usual size; zero for whatever has no such bone.</summary>
    public static Vector3 GetBonePosition(IFigureOwner? target, eBoneType boneType) => GetBonePosition(target, GetBoneTypeName(boneType));

    public static Vector3 GetBonePosition(IFigureOwner? target, string boneName)
    {
        if (target?.GetSkeletonAnimation() is not { } figure || !figure.HasBone(boneName)) return Vector3.Zero;

        var own = target.Place.LocalPosition;
        return new Vector3((figure.BonePosition(boneName) - new Vector2(own.X, own.Y)) / BattleSizeChangeManager.GetSizeRate, 0f);
    }

    /// <summary>In degrees.</summary>
    public static Vector3 GetBoneRotate(IFigureOwner? target, string boneName) =>
        new(0f, 0f, target?.GetSkeletonAnimation()?.BoneAngle(boneName) ?? 0f);
}
