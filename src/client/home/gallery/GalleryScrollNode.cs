namespace kvo.client.home;

/// <summary>A day in the album's list.</summary>
public sealed record GalleryScrollNode(GalleryDateGropedData Data, Vector2 NodeSize) : IRecycleScrollNode
{
    /// <summary>How far its pictures were pushed aside. It stays when the day leaves the view.</summary>
    public Vector2 NormalizedScrollPos { get; set; }

    public Vector2 GetNodeSize() => NodeSize;
    public int GetLineSize() => 1;
    public bool IsExclude() => false;
}
