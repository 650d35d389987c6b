namespace kvo.engine.drawing;

/// <summary>Keeps all visible components in the one drawing order and lets them write the frame's list.</summary>
public sealed class DrawSystem
{
    readonly List<DrawComponent> m_components = [];
    readonly List<DrawGroup> m_groups = [];
    readonly List<SpriteMask> m_masks = [];

    public DrawList List { get; } = new();

    internal void Add(DrawComponent component) => m_components.Add(component);
    internal void Remove(DrawComponent component) => m_components.Remove(component);
    internal void Add(DrawGroup group) => m_groups.Add(group);
    internal void Remove(DrawGroup group) => m_groups.Remove(group);
    internal void Add(SpriteMask mask) => m_masks.Add(mask);
    internal void Remove(SpriteMask mask) => m_masks.Remove(mask);

    internal void Run()
    {
        List.Clear();
        foreach (var component in m_components)
        {
            List.Clip = null;
            List.Material = component.Material;
            component.Draw(List);
        }
    }
}
