namespace kvo.client.ui;

/// <summary>Shows the cut-in of a character once, in front of everything else, and closes.</summary>
public sealed class WindowPageDelegate : Component
{
    const string DelegateCanvasName = "DelegateCanvas";
    const int Order = CanvasOrder.UnitDetailTop;

    /// <summary>Pictures are measured in world units, canvases in hundredths of them.</summary>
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
