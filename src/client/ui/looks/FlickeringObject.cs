namespace kvo.client.ui;

/// <summary>Lets a sprite flicker for a while, such as the bar of a skill that is ready.</summary>
public sealed class FlickeringObject
{
    const string MaterialPath = "Material/Shader/UI_Flickering";

    SpriteView? mSprite;
    Material? mDefaultMaterial;
    Material? mFlickeringMaterial;

    public void Setup(SpriteView spriteRenderer)
    {
        mSprite = spriteRenderer;
        mDefaultMaterial = spriteRenderer.Material;
        mFlickeringMaterial = GameHost.Running.Assets.LoadBuiltIn<Material>(MaterialPath);
    }

    public void SetEnable(bool enable)
    {
        if (mSprite == null || enable && mFlickeringMaterial == null) return;

        mSprite.Material = enable ? mFlickeringMaterial : mDefaultMaterial;
    }
}
