namespace kvo.engine.scene;

/// <summary>Read-only content that many objects share: copies of a tree point to the same one.</summary>
public interface IAsset
{
    string Name { get; }
}
