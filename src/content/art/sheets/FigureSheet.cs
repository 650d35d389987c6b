/*
 * Draws each recipe's figure in its resting pose into a grid of ten columns, with its name below.
 * A figure's layers become a sketch whose pivot is their 0, 0, and the sheet puts that pivot on a
 * common ground line, so figures of different heights stand level.
 */
using kvo.content.art.figures;
using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>All units at rest.</summary>
static class FigureSheet
{
    public static void Draw(ArtLibrary art, string file)
    {
        const int columns = 10, width = 214, height = 240;
        // Adding columns - 1 rounds the rows up: 23 recipes give 32 / 10 = 3 rows, 720 pixels
        // high.
        using var sheet =
            new SheetCanvas(columns * width, (art.Recipes.Count + columns - 1) / columns * height, "#E5F3FB");
        for (int i = 0; i < art.Recipes.Count; i++)
        {
            var figure = new Figure(art, art.Recipes[i]);
            // The integer division comes first: figure 12 is in column 2 of row 1, so x is 535 and
            // y is 446.
            float x = i % columns * width + width / 2f, y = i / columns * height + height - 34f;
            sheet.Stand(Still(figure, figure.Hold.Rest, 1f), x, y);
            sheet.Write(figure.Recipe.Name, x, y + 26f, align: SkiaSharp.SKTextAlign.Center);
        }
        sheet.Save(file);
    }

    static Picture Still(Figure figure, FigurePose pose, float scale) =>
        Sketch.Around([.. figure.Draw(pose, scale, line: 3f)]).Draw(figure.Recipe.Name);
}
