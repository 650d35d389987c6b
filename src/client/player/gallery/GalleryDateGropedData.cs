namespace kvo.client.player;

/// <summary>Pictures of one day under one heading.</summary>
public sealed record GalleryDateGropedData(DateTime Date, string HeaderTitle, IReadOnlyList<cGalleryData> DataList);
