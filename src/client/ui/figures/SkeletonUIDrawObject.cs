/*
 * Gives a canvas figure the motion handling of its base class; Create reuses or adds the
 * component, then binds the object's own view.
 */
namespace kvo.client.ui;

/// <summary>A figure on a canvas.</summary>
public sealed class SkeletonUIDrawObject : SkeletonDrawObjectBase
{
    public SkeletonView? GetSkeletonGraphic() => Figure;

    public static SkeletonUIDrawObject? Create(SceneObject? createObject)
    {
        if (createObject == null) return null;

        var made = createObject.GetOrAdd<SkeletonUIDrawObject>();
        made.Bind(createObject.Get<SkeletonView>());
        return made;
    }
}
