namespace kvo.engine.drawing;

/// <summary>Keeps all visible components in the one drawing order and lets them write the frame's list.</summary>
public sealed class DrawSystem
{
    readonly List<DrawComponent> m_components = [];

    public DrawList List { get; } = new();

    public void NoteOrderChange() { }

    internal void Add(DrawComponent component) => m_components.Add(component);

    internal void Remove(DrawComponent component) => m_components.Remove(component);

    internal void Run()
    {
        List.Clear();
        foreach (var component in m_components) component.Draw(List);
    }
}
