using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>Face icons of units, enemies and support units, and below them the whole enemies.</summary>
static class FaceSheet
{
    public static void Draw(ArtLibrary art, string file) => GridSheet.Draw(file,
    [
        .. art.Designs.Select(design => design.Face(art, 160).Draw(design.Name)),
        .. art.Poses.Enemies.Values.Select(plan => Sketch.Around([.. plan.Draw(art, 1f, line: 3f)]).Draw(plan.Name)),
    ], columns: 10, width: 200, height: 180);
}
