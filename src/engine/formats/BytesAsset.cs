namespace kvo.engine.formats;

/// <summary>A file of the content that the engine doesn't look into.</summary>
public sealed class BytesAsset(string name, ReadOnlyMemory<byte> content) : IAsset
{
    public string Name => name;
    public ReadOnlyMemory<byte> Content => content;
}
