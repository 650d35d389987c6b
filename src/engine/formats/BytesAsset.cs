namespace kvo.engine.formats;

/// <summary>A file whose content the engine doesn't interpret.</summary>
public sealed class BytesAsset(string name, ReadOnlyMemory<byte> content) : IAsset
{
    public string Name => name;
    public ReadOnlyMemory<byte> Content => content;
}
