namespace kvo.engine.ui;

/// <summary>
/// Whatever a canvas shows: pictures, texts, figures. To write one: override <see cref="Fill"/> and use
/// <see cref="Shade"/> for the colour, so that fading and the states of controls reach it.
/// </summary>
public abstract class Graphic : DrawComponent
{
    [Template] Color m_color = Color.White;
    [Template] bool m_takesTouches = true;

    public override bool FollowsCanvas => Place.HasRect;

    public Color Color
    {
        get => m_color;
        set => m_color = value;
    }

    /// <summary>Whether touches stop here, also when it is transparent.</summary>
    public bool TakesTouches
    {
        get => m_takesTouches;
        set => m_takesTouches = value;
    }

    /// <summary>The canvas that shows it, or none in the world.</summary>
    public Canvas? Canvas => Object.GetAbove<Canvas>();

    public sealed override void Draw(DrawList list) => Fill(list);

    /// <summary>Adds its quads in world units.</summary>
    protected abstract void Fill(DrawList list);

    /// <summary>A colour as it is to be drawn now.</summary>
    protected uint Shade(Color color) => color.ToPremultiplied();
}
