namespace kvo.client.ui;

/// <summary>A list of support units with their abilities.</summary>
public sealed class BomIconScrollController : HomeSummonIconController
{
    protected override SceneObject InstantiateIcon() => CopyFromCache("UI/Icon/BomListIcon.prefab");
}
