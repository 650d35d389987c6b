namespace kvo.client.ui;

/// <summary>
/// Fades a list out at its edges. Everything in it gets the same material, which fades outside of a rectangle.
/// </summary>
public sealed class ScrollAlpha : Component
{
    /// <summary>Everything inside of this rectangle is fully visible.</summary>
    [Template] Placement? AlphaRect = null;
    [Template] SceneObject? ContentsParent = null;

    /// <summary>The material that fades at the edges, with the widths of the edges.</summary>
    [Template] Material? mImageMatInstance = null;

    /// <summary>Gives everything in the list the material. Call it again after the list was rebuilt.</summary>
    public void Setup()
    {
        if (AlphaRect != null && mImageMatInstance != null)
        {
            // Each list has its own copy, because lists fade at different edges.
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
        target.Get<DrawComponent>()?.Material = material;
    }
}
