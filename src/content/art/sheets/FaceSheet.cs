using kvo.content.art.figures;
using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>Face icons of units, enemies and support units, and below them the whole enemies.</summary>
static class FaceSheet
{
    public static void Draw(ArtLibrary art, string file) => GridSheet.Draw(file,
    [
        .. art.Recipes.Select(recipe => FaceIcon.OfUnit(art, recipe, 160).Draw(recipe.Name)),
        .. art.Poses.Enemies.Values.Select(plan => FaceIcon.OfEnemy(art, plan, 160).Draw(plan.Name)),
        .. art.Poses.Enemies.Values.Select(plan => Sketch.Around([.. EnemyFigure.Draw(art, plan, 1f, 3f)])
            .Draw(plan.Name)),
    ], columns: 10, width: 200, height: 180);
}
