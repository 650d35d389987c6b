namespace kvo.client.home;

/// <summary>A day in the list of the album.</summary>
public sealed record GalleryScrollNode(GalleryDateGropedData Data, Vector2 NodeSize) : IRecycleScrollNode
{
    /// <summary>How far its pictures are scrolled. This is kept while the day is out of view.</summary>
    public Vector2 NormalizedScrollPos { get; set; }

    public Vector2 GetNodeSize() => NodeSize;
    public int GetLineSize() => 1;
    public bool IsExclude() => false;
}
