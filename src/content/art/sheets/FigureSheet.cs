using kvo.content.art.figures;
using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>All units at rest, and how one of each job moves.</summary>
static class FigureSheet
{
    public static void DrawAll(ArtLibrary art, string look, string file)
    {
        const int columns = 10, width = 214, height = 240;
        using var sheet = new SheetCanvas(columns * width, (art.Recipes.Count + columns - 1) / columns * height, "#E5F3FB");
        for (int i = 0; i < art.Recipes.Count; i++)
        {
            var figure = new Figure(art, art.Recipes[i]);
            float x = i % columns * width + width / 2f, y = i / columns * height + height - 34f;
            sheet.Stand(Still(figure, figure.Hold.Rest, 1f), x, y);
            sheet.Write(figure.Recipe.Name, x, y + 26f, align: SkiaSharp.SKTextAlign.Center);
        }
        sheet.Save(file);
    }

    public static void DrawMoves(ArtLibrary art, string look, string file)
    {
        const int width = 230, height = 240;
        var jobs = art.Recipes.Take(8).ToList();
        var clips = art.Moves.Clips.Where(clip => clip.Job == null).ToList();
        using var sheet = new SheetCanvas(7 * width, (clips.Count + jobs.Count) * height, "paper");
        int row = 0;
        foreach (var clip in clips) DrawClip(sheet, new Figure(art, jobs[row % 8]), clip, row++ * height + height - 40f, width);
        foreach (var recipe in jobs)
        {
            var clip = art.Moves.ClipsOf(recipe["job"]!).First(clip => clip.Name == "attack");
            DrawClip(sheet, new Figure(art, recipe), clip, row++ * height + height - 40f, width);
        }
        sheet.Save(file);
    }

    static void DrawClip(SheetCanvas sheet, Figure figure, Clip clip, float y, float width)
    {
        float x = width / 2f;
        foreach (var key in clip.Keys)
        {
            sheet.Stand(Still(figure, figure.Adapt(key.Pose, clip.Hold), 1f), x, y);
            sheet.Write($"{clip.Name} {key.Frame}", x, y + 28f, align: SkiaSharp.SKTextAlign.Center);
            x += width;
        }
    }

    static Picture Still(Figure figure, FigurePose pose, float scale) =>
        Sketch.Around([.. figure.Draw(pose, scale, line: 3f)]).Draw(figure.Recipe.Name);
}
