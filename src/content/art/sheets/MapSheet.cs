using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>All maps with what stands on them, half as large.</summary>
static class MapSheet
{
    public static void Draw(ArtLibrary art, string look, string file)
    {
        using var sheet = new SheetCanvas(1300, 1500, "#DCECF7");
        float x = 0f, y = 0f;
        foreach (var map in art.Maps)
        {
            const float scale = 0.5f;
            if (x + map.Width * scale > 1300f)
            {
                x = 0f;
                y += 370f;
            }
            Draw(sheet, name => ScenePictures.Find(art, name)!.Draw(name), map, x, y, scale);
            x += map.Width * scale + 10f;
        }
        sheet.Save(file);
    }

    static void Draw(SheetCanvas sheet, Func<string, Picture> picture, maps.MapPlan map, float x, float y, float scale)
    {
        sheet.Put(picture(map.Ground), x, y, map.Width * scale, map.Height * scale);
        foreach (var thing in map.Things.OrderBy(thing => !thing.IsFlat).ThenBy(thing => thing.Foot.Y))
            sheet.Stand(picture(thing.Picture), x + thing.Foot.X * scale, y + thing.Foot.Y * scale, scale);
        foreach (var (name, points) in new[] { ("point.near", map.Near), ("point.far", map.Far), ("point.all", map.All) })
            foreach (var point in points)
                sheet.Stand(picture(name), x + point.X * scale, y + point.Y * scale, scale);
    }
}
