namespace kvo.client.ui;

/// <summary>A picture on a canvas.</summary>
public sealed class ImageDrawObject : GeneralDrawObject
{
    /// <summary>
    /// Null until Setup has run. The colour methods and SetNativeSize tolerate that; SetSprite and
    /// SetRaycast need Setup first.
    /// </summary>
    ImageView? mImage;

    public static ImageDrawObject Create() => Create(new SceneObject("ImageDrawObject"))!;

    /// <summary>
    /// Gives null only for a null object. An ImageDrawObject already on the object is reused, not
    /// added twice.
    /// </summary>
    public static ImageDrawObject? Create(SceneObject? baseObject)
    {
        if (baseObject == null) return null;

        var made = baseObject.GetOrAdd<ImageDrawObject>();
        made.Setup();
        return made;
    }

    /// <summary>
    /// Adds the ImageView if it is missing, which lets the parameterless Create begin with an empty
    /// object.
    /// </summary>
    public override void Setup() => mImage = Object.GetOrAdd<ImageView>();

    public override void SetSprite(Sprite? sprite) => mImage!.Sprite = sprite;

    /// <summary>Loads another picture. The object is transparent until it has loaded.</summary>
    public override void SetSprite(string path) => cImageUtl.LoadStockOfImageSprite(mImage!, path);

    public override Color GetColor() => mImage?.Color ?? Color.White;

    public override void SetColor(Color color) => mImage?.Color = color;

    public override void SetRaycast(bool bRaycast) => mImage!.TakesTouches = bRaycast;

    public void SetNativeSize() => mImage?.SetNativeSize();
}
