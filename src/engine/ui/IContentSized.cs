namespace kvo.engine.ui;

/// <summary>A component that knows how large its object has to be for its content.</summary>
interface IContentSized
{
    /// <summary>
    /// The size that the whole content needs. With a free width, nothing has to be broken or made smaller.
    /// </summary>
    Vector2 SizeFor(bool hasFreeWidth);
}
