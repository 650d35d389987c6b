using kvo.engine.colliders;
using kvo.engine.ui;

namespace kvo.engine.input;

public sealed partial class PointerSystem
{
    internal List<Collider> Colliders { get; } = [];

    /// <summary>The topmost thing under a point of the screen that takes touches, or none.</summary>
    public SceneObject? HitAt(Vector2 position)
    {
        if (Camera.Main is not { } camera) return null;

        var world = camera.ToWorld(position);
        var collider = ColliderAt(world);
        var backToFront = GameHost.Running.Drawing.ListBackToFront();
        for (int i = backToFront.Count - 1; i >= 0; i--)
        {
            if (collider != null && !DrawSystem.IsInFront(backToFront[i], collider.Depth)) return collider.Object;
            if (backToFront[i] is Graphic graphic && graphic.IsHit(world)) return graphic.Object;
        }
        return collider?.Object;
    }

    /// <summary>The nearest one; of equal ones the first that was enabled.</summary>
    Collider? ColliderAt(Vector2 world)
    {
        Collider? nearest = null;
        foreach (var collider in Colliders)
            if ((nearest == null || collider.Depth < nearest.Depth) && collider.Contains(world)) nearest = collider;
        return nearest;
    }
}
