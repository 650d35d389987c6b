namespace kvo.client.ui;

/// <summary>Gives everything in a list the same look. Lists fade at their edges by themselves.</summary>
public sealed class ScrollAlpha : Component
{
    [Template] SceneObject? ContentsParent = null;
    [Template] Material? mImageMatInstance = null;

    /// <summary>Gives everything in the list the look. Call it again after the list was rebuilt.</summary>
    public void Setup() => ChangeMaterial(ContentsParent);

    public void ChangeMaterial(SceneObject? target) => ChangeMaterial(target, mImageMatInstance);

    public void ChangeMaterial(SceneObject? target, Material? material)
    {
        if (target == null || mImageMatInstance == null) return;

        foreach (var child in target.Children) ChangeMaterial(child, material);
        target.Get<DrawComponent>()?.Material = material;
    }
}
