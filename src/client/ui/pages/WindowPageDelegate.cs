namespace kvo.client.ui;

/// <summary>Shows a character's cut-in once, before everything else on the screen, and goes.</summary>
public sealed class WindowPageDelegate : Component
{
    const string DelegateCanvasName = "DelegateCanvas";
    const int Order = CanvasOrder.UnitDetailTop;

    /// <summary>Pictures count in world units, canvases in a hundredth of them.</summary>
    const float MotionScale = 100f;

    [Template] TimelinePlayer m_animation = null!;
    [Template] SpriteView m_sprite = null!;

    public void Setup(int characterId, int skinType, Action callback)
    {
        var main = SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.Main);
        Object.SetParent(CanvasManager.SetupCanvas(main, DelegateCanvasName, Order).Object);
        Place.LocalScale *= MotionScale;
        GeneralResourceLoader.Instance.LoadAssetAsync<Sprite>(
            cCharacterResourcePath.GetCutinPath(characterId, skinType), picture =>
        {
            if (!IsAlive) return;

            m_sprite.Sprite = picture;
            GameDataFactory.Instance.SetCharacterOffset(characterId, skinType, cUnitOffsetDataTable.Type.Cutin,
                m_sprite.Place);
            m_animation.Stopped += _ =>
            {
                callback();
                Object.Destroy();
            };
            m_animation.Play();
        });
    }
}
