namespace kvo.client.ui;

/// <summary>A framed scene that shows what a help explains. Each scene is a template in "UI/Help".</summary>
public sealed class HelpPicture : Component
{
    /// <summary>The parent of the scene, which cuts it to the frame.</summary>
    [Template] SceneObject m_view = null!;

    public void Show(string name) =>
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>($"UI/Help/{name}.prefab", scene =>
        {
            if (IsAlive && scene != null) scene.Copy(m_view).IsActive = true;
        });
}
