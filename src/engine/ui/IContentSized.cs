namespace kvo.engine.ui;

/// <summary>A component that knows how large its object has to be for all of it to show.</summary>
interface IContentSized
{
    Vector2 ContentSize { get; }
}
