/*
 * Shows a single picture through a sprite view on the same object. Both Create methods end in
 * Setup, which finds or adds that view. Setup must have run before a picture, mode or scale is
 * set, while the colour and order members tolerate a missing view.
 */
namespace kvo.client.ui;

/// <summary>A picture in the world.</summary>
public sealed class SpriteDrawObject : GeneralDrawObject
{
    SpriteView? mSpriteRenderer;

    public static SpriteDrawObject Create() => Create(new SceneObject("SpriteDrawObject"));

    public static SpriteDrawObject Create(SceneObject? baseObject)
    {
        var made = (baseObject ?? new SceneObject("SpriteDrawObject")).GetOrAdd<SpriteDrawObject>();
        made.Setup();
        return made;
    }

    public override void Setup() => mSpriteRenderer = Object.GetOrAdd<SpriteView>();

    public override void SetSprite(Sprite? sprite) => mSpriteRenderer!.Sprite = sprite;

    /// <summary>Loads another picture. The object is hidden until that has come.</summary>
    public override void SetSprite(string path) => cImageUtl.LoadStockOfImageSprite(mSpriteRenderer!, path);

    public override Color GetColor() => mSpriteRenderer?.Color ?? Color.White;

    public override void SetColor(Color color) => mSpriteRenderer?.Color = color;

    public override int GetOrderInLayer() => mSpriteRenderer?.Order ?? 0;

    public override void SetOrderInLayer(int set) => mSpriteRenderer?.Order = set;

    public void SetDrawMode(SpriteMode mode) => mSpriteRenderer!.Mode = mode;

    /// <summary>Changes the size of a sliced picture, and the scale of all others.</summary>
    public void SetScale(float x, float y, float z)
    {
        // With (2, 3, 1) a sliced picture gets the size 2 by 3 and z is ignored; another mode gets
        // all three as its local scale.
        if (mSpriteRenderer!.Mode == SpriteMode.Sliced) mSpriteRenderer.Size = new Vector2(x, y);
        else mSpriteRenderer.Place.LocalScale = new Vector3(x, y, z);
    }

    /// <summary>
    /// Converts the picture's pixels to units and leaves out scale and sliced size. At 100 pixels
    /// per unit, 200 by 100 pixels give (2, 1); without a picture it is zero.
    /// </summary>
    public Vector2 GetSpriteBoundSize() =>
        mSpriteRenderer?.Sprite is { } sprite ? sprite.Size / Sprite.PixelsPerUnit : Vector2.Zero;
}
