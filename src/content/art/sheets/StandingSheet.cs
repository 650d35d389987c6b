/*
 * Draws the standing picture of each recipe at half size in a grid of eight columns, labelled with
 * name and mood. The layers are joined into a sketch around their 0, 0, which the sheet then
 * places on the ground line of the cell.
 */
using kvo.content.art.figures;
using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>All units in their large pictures, half as large.</summary>
static class StandingSheet
{
    public static void Draw(ArtLibrary art, string file)
    {
        const int columns = 8, width = 320, height = 380;
        using var sheet =
            new SheetCanvas(columns * width, (art.Recipes.Count + columns - 1) / columns * height, "#E5F3FB");
        for (int i = 0; i < art.Recipes.Count; i++)
        {
            float x = i % columns * width + width / 2f, y = i / columns * height + height - 30f;
            // The first four moods take turns. As eight columns are a multiple of four, each
            // column shows a single mood.
            var mood = StandingSkeleton.Moods[i % 4].Mood;
            var figure = new StandingFigure(art, art.Recipes[i], mood);
            // The name can stay empty, because Stand doesn't write it; the label is written
            // separately.
            sheet.Stand(Sketch.Around([.. figure.Layers.Select(layer => layer.Drawn)]).Draw(""), x, y, 0.5f);
            sheet.Write($"{art.Recipes[i].Name}, {mood}", x, y + 22f, align: SkiaSharp.SKTextAlign.Center);
        }
        sheet.Save(file);
    }
}
