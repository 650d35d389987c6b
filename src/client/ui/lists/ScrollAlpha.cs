namespace kvo.client.ui;

/// <summary>
/// Lets a list fade out at its edges: everything in it gets the same look, which fades outside of a rectangle.
/// </summary>
public sealed class ScrollAlpha : Component
{
    /// <summary>Inside of it everything shows.</summary>
    [Template] Placement? AlphaRect = null;
    [Template] SceneObject? ContentsParent = null;

    /// <summary>Edge fade, with its widths.</summary>
    [Template] Material? mImageMatInstance = null;

    /// <summary>For owners whose list was built anew.</summary>
    public void Setup()
    {
        if (AlphaRect != null && mImageMatInstance != null)
        {
            // Others fade at other edges.
            mImageMatInstance = mImageMatInstance.Copy();
            mImageMatInstance.FadeArea =
                Rect.FromCorners(AlphaRect.ToWorld(AlphaRect.Rect.Min), AlphaRect.ToWorld(AlphaRect.Rect.Max));
        }
        ChangeMaterial(ContentsParent);
    }

    public void ChangeMaterial(SceneObject? target) => ChangeMaterial(target, mImageMatInstance);

    public void ChangeMaterial(SceneObject? target, Material? material)
    {
        if (target == null || mImageMatInstance == null) return;

        foreach (var child in target.Children) ChangeMaterial(child, material);
        if (target.Get<DrawComponent>() is { } drawn) drawn.Material = material;
    }
}
