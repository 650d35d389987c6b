using kvo.content.art.pictures;

namespace kvo.content.art.assets;

/// <summary>A picture under the path that the game uses, with the line that asks for it.</summary>
public sealed record PictureAsset(ContentPlace Place, PictureJob Picture);
