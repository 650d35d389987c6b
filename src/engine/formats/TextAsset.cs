namespace kvo.engine.formats;

/// <summary>A text file among the content.</summary>
public sealed class TextAsset(string name, string text) : IAsset
{
    public string Name => name;
    public string Text => text;
}
