namespace kvo.engine.ui;

/// <summary>A component that knows how large its object has to be for all of it to show.</summary>
interface IContentSized
{
    /// <summary>Tells the size that everything needs. With a free width nothing has to be broken or squeezed.</summary>
    Vector2 SizeFor(bool hasFreeWidth);
}
