namespace kvo.engine.drawing;

/// <summary>
/// What gives UI nodes below it their place in the drawing order: a canvas. One that follows an outer canvas
/// answers with the outer one's values.
/// </summary>
public interface IDrawRoot
{
    int DrawLayer { get; }
    int DrawOrder { get; }

    /// <summary>All its nodes stand at this depth and lie in tree order.</summary>
    float DrawDepth { get; }
}
