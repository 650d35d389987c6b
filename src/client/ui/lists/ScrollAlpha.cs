namespace kvo.client.ui;

/// <summary>
/// Lets a list fade out at its edges: everything in it gets the same look, which fades outside of a rectangle.
/// </summary>
public sealed class ScrollAlpha : Component
{
    /// <summary>The rectangle inside of which everything shows.</summary>
    [Template] Placement? AlphaRect = null;
    [Template] SceneObject? ContentsParent = null;

    /// <summary>The look that fades at the edges, with its widths.</summary>
    [Template] Material? mImageMatInstance = null;

    /// <summary>Gives everything in the list its look. Owners call it when they have built their list anew.</summary>
    public void Setup()
    {
        if (AlphaRect != null && mImageMatInstance != null)
        {
            // Each list gets its own copy, because others fade at other edges.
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
