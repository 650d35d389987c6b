namespace kvo.engine.drawing;

/// <summary>
/// What gives UI nodes below it their place in the drawing order: a canvas. One that follows an outer canvas
/// answers with the outer one's values.
/// </summary>
public interface IDrawRoot
{
    int DrawLayer { get; }
    int DrawOrder { get; }

    /// <summary>The depth at which all nodes of this root stand; they lie in tree order.</summary>
    float DrawDepth { get; }
}
