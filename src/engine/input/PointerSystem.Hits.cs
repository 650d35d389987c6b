using kvo.engine.ui;

namespace kvo.engine.input;

public sealed partial class PointerSystem
{
    readonly List<ITouchArea> m_areas = [];

    public void AddArea(ITouchArea area) => m_areas.Add(area);
    public void RemoveArea(ITouchArea area) => m_areas.Remove(area);

    /// <summary>The topmost thing under a point of the screen that takes touches, or none.</summary>
    public SceneObject? HitAt(Vector2 position)
    {
        if (Camera.Main is not { } camera) return null;

        var world = camera.ToWorld(position);
        var area = AreaAt(world);
        var backToFront = GameHost.Running.Drawing.ListBackToFront();
        for (int i = backToFront.Count - 1; i >= 0; i--)
        {
            if (area != null && !DrawSystem.IsInFront(backToFront[i], area.Depth)) return area.Object;
            if (backToFront[i] is Graphic graphic && graphic.IsHit(world)) return graphic.Object;
        }
        return area?.Object;
    }

    /// <summary>The nearest one; of equal ones the first that was added.</summary>
    ITouchArea? AreaAt(Vector2 world)
    {
        ITouchArea? nearest = null;
        foreach (var area in m_areas)
            if ((nearest == null || area.Depth < nearest.Depth) && area.Contains(world)) nearest = area;
        return nearest;
    }
}
