namespace kvo.client.ui;

public partial class GeneralDrawObject
{
    /// <summary>Creates an object that shows a picture.</summary>
    public static GeneralDrawObject CreateGeneral(Sprite sprite)
    {
        var shown = new SceneObject(sprite.Name);
        shown.Add<SpriteView>().Sprite = sprite;
        return CreateGeneral(shown);
    }

    /// <summary>
    /// Copies a template. Its first renderer, in this order of kinds, decides which kind of object is created.
    /// </summary>
    public static GeneralDrawObject CreateGeneral(SceneObject? baseObj)
    {
        baseObj ??= new SceneObject("GeneralDrawObject");
        if (baseObj.IsTemplate) baseObj = baseObj.Copy();

        GeneralDrawObject? made = null;
        if (baseObj.Get<SpriteView>() != null) made = SpriteDrawObject.Create(baseObj);
        else if (baseObj.Get<Particles>() != null) made = ParticleDrawObject.Create(baseObj);
        else if (baseObj.Get<SkeletonView>() is { } figure)
            made = figure.FollowsCanvas ? SkeletonUIDrawObject.Create(baseObj) : SkeletonDrawObject.Create(baseObj);
        else if (baseObj.Get<ImageView>() != null) made = ImageDrawObject.Create(baseObj);
        else if (TimelineDrawObject.GetTargetComponent(baseObj) != null) made = TimelineDrawObject.Create(baseObj);
        return made ?? baseObj.GetOrAdd<GeneralDrawObject>();
    }
}
