namespace kvo.client.ui;

/// <summary>Finds the bones of a figure for effects and missiles.</summary>
public static class SkeletonBoneSearcher
{
    /// <summary>
    /// The place of a bone as seen from its owner, in battle units of a map of usual size; zero for whatever has no
    /// such bone.
    /// </summary>
    public static Vector3 GetBonePosition(IFigureOwner? target, eBoneType boneType) =>
        GetBonePosition(target, boneType.GetBoneTypeName());

    public static Vector3 GetBonePosition(IFigureOwner? target, string boneName)
    {
        if (target?.GetSkeletonAnimation() is not { } figure || !figure.HasBone(boneName)) return Vector3.Zero;

        var own = target.Place.LocalPosition;
        return new Vector3(
            (figure.BonePosition(boneName) - new Vector2(own.X, own.Y)) / BattleSizeChangeManager.GetSizeRate, 0f);
    }

    /// <summary>The angle of a bone, in degrees.</summary>
    public static Vector3 GetBoneRotate(IFigureOwner? target, string boneName) =>
        new(0f, 0f, target?.GetSkeletonAnimation()?.BoneAngle(boneName) ?? 0f);
}
