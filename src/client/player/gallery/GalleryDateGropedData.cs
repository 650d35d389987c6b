namespace kvo.client.player;

/// <summary>The pictures of one day with their heading.</summary>
public sealed record GalleryDateGropedData(DateTime Date, string HeaderTitle, IReadOnlyList<cGalleryData> DataList);
