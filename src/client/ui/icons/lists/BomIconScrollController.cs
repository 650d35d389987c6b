namespace kvo.client.ui;

/// <summary>A list of support units, each with what it can do.</summary>
public sealed class BomIconScrollController : HomeSummonIconController
{
    protected override SceneObject InstantiateIcon() => CopyFromCache("UI/Icon/BomListIcon.prefab");
}
