/*
 * Lays out finished pictures row by row in cells of equal size, each centred above its name, and
 * saves the sheet. The caller chooses cells that are large enough, as nothing is clipped or shrunk
 * to fit.
 */
using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>Pictures in rows with their names below.</summary>
static class GridSheet
{
    public static void Draw(string file, IReadOnlyList<Picture> pictures, int columns, int width, int height,
        string color = "#DCECF7", float scale = 1f)
    {
        const int caption = 24;
        // Rounded up, so that a last row that isn't full has room too: 25 pictures in 12 columns
        // need 3 rows.
        int rows = (pictures.Count + columns - 1) / columns;
        using var sheet = new SheetCanvas(columns * width, rows * (height + caption), color);
        for (int i = 0; i < pictures.Count; i++)
        {
            var picture = pictures[i];
            float left = i % columns * width, top = i / columns * (height + caption);
            // A picture that is larger than its cell gets a negative margin and reaches into the
            // neighbouring cells.
            sheet.Put(picture, left + (width - picture.Width * scale) / 2f,
                top + (height - picture.Height * scale) / 2f, picture.Width * scale, picture.Height * scale);
            sheet.Write(picture.Name, left + width / 2f, top + height + 15f, size: 13f,
                align: SkiaSharp.SKTextAlign.Center);
        }
        sheet.Save(file);
    }
}
