namespace kvo.client.ui;

/// <summary>Greys a whole object out, and back.</summary>
public sealed class EffectiveComponent : Component
{
    readonly GraphicColors m_graphicList = new();

    /// <summary>Adds an object that belongs to this one but lies elsewhere in the scene.</summary>
    public void Add(SceneObject target) => m_graphicList.Add(target);

    // Hot: the icons of waiting units call it every frame.
    public void SetEffective(bool isActive) => m_graphicList.SetEffective(isActive);

    protected override void OnCreate() => m_graphicList.Add(Object);
}
