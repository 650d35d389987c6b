/*
 * Arranges all maps in rows on a sheet of fixed width and draws each with its ground, things and
 * points. The places are worked out before anything is drawn, because the height of the canvas is
 * known only after the last map.
 */
using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>All maps with the things on them, at half their size.</summary>
static class MapSheet
{
    const float Scale = 0.5f, Width = 1300f, Gap = 10f;

    public static void Draw(ArtLibrary art, string file)
    {
        var places = new List<(maps.MapPlan Map, float X, float Y)>();
        float x = 0f, y = 0f, bottom = 0f;
        foreach (var map in art.Maps)
        {
            // A map that would cross the right edge starts a new row below the lowest map so far.
            // After a map 1600 wide, x is 810; one 1000 wide would end at 1310, so it moves down.
            if (x + map.Width * Scale > Width) (x, y) = (0f, bottom);
            places.Add((map, x, y));
            x += map.Width * Scale + Gap;
            bottom = Math.Max(bottom, y + map.Height * Scale + Gap);
        }

        using var sheet = new SheetCanvas((int)Width, (int)bottom, "#DCECF7");
        foreach (var (map, left, top) in places)
            Draw(sheet, name => ScenePictures.Find(art, name)!.Draw(name), map, left, top, Scale);
        sheet.Save(file);
    }

    static void Draw(SheetCanvas sheet, Func<string, Picture> picture, maps.MapPlan map, float x, float y, float scale)
    {
        sheet.Put(picture(map.Ground), x, y, map.Width * scale, map.Height * scale);
        // Flat things come first, so they never cover upright ones. Within both groups a lower
        // foot is drawn later, and so in front.
        foreach (var thing in map.Things.OrderBy(thing => !thing.IsFlat).ThenBy(thing => thing.Foot.Y))
            sheet.Stand(picture(thing.Picture), x + thing.Foot.X * scale, y + thing.Foot.Y * scale, scale);
        // The points come last, so that no thing hides them.
        var circles = new[] { ("point.near", map.Near), ("point.far", map.Far), ("point.all", map.All) };
        foreach (var (name, points) in circles)
            foreach (var point in points)
                sheet.Stand(picture(name), x + point.X * scale, y + point.Y * scale, scale);
    }
}
