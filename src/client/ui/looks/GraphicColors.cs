namespace kvo.client.ui;

/// <summary>Greys things out and back: it remembers the colours that graphics had when they were added.</summary>
public sealed class GraphicColors
{
    readonly List<(Graphic Graphic, Color Color)> m_graphicList = [];

    /// <summary>Adds all graphics of an object and of everything below it.</summary>
    public void Add(SceneObject target)
    {
        foreach (var graphic in target.GetAllBelow<Graphic>()) m_graphicList.Add((graphic, graphic.Color));
    }

    public void Clear() => m_graphicList.Clear();

    /// <summary>Shows the graphics in their full colours, or in half of them. Their opacity stays as it is.</summary>
    public void SetEffective(bool isActive)
    {
        float share = isActive ? 1f : 0.5f;
        foreach (var (graphic, color) in m_graphicList)
            graphic.Color = new Color(color.R * share, color.G * share, color.B * share, graphic.Color.A);
    }
}
