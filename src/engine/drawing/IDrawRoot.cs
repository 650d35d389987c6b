namespace kvo.engine.drawing;

/// <summary>
/// Something that decides the place of the UI nodes below it in the drawing order: a canvas. A canvas that follows an
/// outer one returns the outer one's values.
/// </summary>
public interface IDrawRoot
{
    int DrawLayer { get; }
    int DrawOrder { get; }

    /// <summary>
    /// The depth of all nodes below this root. Among each other they are drawn in the order of the tree.
    /// </summary>
    float DrawDepth { get; }
}
