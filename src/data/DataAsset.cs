using kvo.engine.scene;

namespace kvo.database;

/// <summary>Content that is filled from a data file by the names of its fields, and only read from then on.</summary>
public abstract class DataAsset : IAsset
{
    public string Name { get; set; } = "";
}
