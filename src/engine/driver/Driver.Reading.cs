using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.driver;

public sealed partial class Driver
{
    /// <summary>Overlaps that a reader doesn't notice, in canvas units.</summary>
    const float Tolerance = 1f;

    /// <summary>With this opacity a picture counts as hiding what lies behind it.</summary>
    const float Opaque = 0.6f;

    /// <summary>
    /// Describes everything on the screen that needs more room than it has: texts, and the children of rows, columns
    /// and grids. Texts that overlap are named as well.
    /// </summary>
    public IReadOnlyList<string> FindFaults()
    {
        var faults = new List<string>();
        var graphics = host.Drawing.ListBackToFront().OfType<Graphic>().ToList();
        var texts = graphics.Select(static (graphic, depth) => (Label: graphic as TextLabel, Depth: depth))
            .Where(static text => text.Label is { Canvas: not null })
            .Select(static text => (Label: text.Label!, text.Depth, Area: text.Label!.VisibleArea))
            .Where(static text => text.Area is { Width: > 0f, Height: > 0f })
            .ToList();

        for (int i = 0; i < texts.Count; i++)
        {
            var (label, depth, area) = texts[i];
            float tolerance = Vector2.Distance(
                label.Place.ToWorld(Vector2.Zero), label.Place.ToWorld(new Vector2(Tolerance, 0f)));
            if (!IsHidden(area, depth, graphics.Count) && DescribeLackOfRoom(label) is { } lack) faults.Add(lack);
            for (int j = i + 1; j < texts.Count; j++)
            {
                var common = area.Common(texts[j].Area);
                if (common.Width <= tolerance || common.Height <= tolerance) continue;
                if (IsHidden(common, depth, texts[j].Depth) || IsHidden(common, texts[j].Depth, graphics.Count))
                    continue;

                faults.Add($"{label.Object.Path}: \"{label.Text}\" stands in \"{texts[j].Label.Text}\" of "
                    + texts[j].Label.Object.Path);
            }
        }
        faults.AddRange(SceneObject.FindAllAnywhere<LayoutGroup>().Select(DescribeLackOfRoom).OfType<string>());
        return faults;

        bool IsHidden(Rect part, int from, int to)
        {
            for (int i = from + 1; i < to; i++)
                if (graphics[i] is ImageView picture && picture.Hides(part, Opaque)) return true;
            return false;
        }
    }

    /// <summary>Null when the text has enough room.</summary>
    public static string? DescribeLackOfRoom(TextLabel label)
    {
        // An object that adapts to its text always has enough room.
        if (label.Object.Get<FitContent>() != null) return null;

        var (size, room) = (label.TextSize, label.Place.Rect.Size);
        bool fits = size.X <= room.X + Tolerance && (label.LineCount == 1 || size.Y <= room.Y + Tolerance);
        return fits ? null : $"{label.Object.Path}: \"{label.Text}\" takes {size}, there is {room}";
    }

    /// <summary>Null when the children of a layout group have enough room.</summary>
    public static string? DescribeLackOfRoom(LayoutGroup group)
    {
        var (size, room) = (group.ContentSize, group.Place.Rect.Size);
        var adapting = group.Object.Get<FitContent>();
        bool fits = (size.X <= room.X + Tolerance || adapting is { FitsWidth: true })
            && (size.Y <= room.Y + Tolerance || adapting is { FitsHeight: true });
        return fits ? null : $"{group.Object.Path}: its children take {size}, there is {room}";
    }
}
