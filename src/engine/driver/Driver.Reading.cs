using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.driver;

public sealed partial class Driver
{
    /// <summary>Overlaps that a reader doesn't notice, in canvas units.</summary>
    const float Tolerance = 1f;

    /// <summary>The least distance between a text and the sign beside it, in canvas units.</summary>
    const float Gap = 3f;

    /// <summary>With this opacity a picture counts as hiding what lies behind it.</summary>
    const float Opaque = 0.6f;

    /// <summary>
    /// Describes everything on the screen that needs more room than it has: texts, and the children of rows, columns
    /// and grids. Texts that overlap are named as well, those that touch the sign between them, and controls that lie
    /// partly beyond the screen.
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
            float tolerance = ToWorld(label.Place, Tolerance);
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
        faults.AddRange(graphics.OfType<ImageView>().Select(DescribeTouch).OfType<string>());
        for (int i = 0; i < graphics.Count; i++)
            if (graphics[i] is ImageView face && FindShownPart(face) is { } shown
                && !IsHidden(shown, i, graphics.Count))
                faults.Add($"{face.Object.Path} lies partly beyond the screen");
        faults.AddRange(SceneObject.FindAllAnywhere<LayoutGroup>().Select(DescribeLackOfRoom).OfType<string>());
        return faults;

        bool IsHidden(Rect part, int from, int to)
        {
            for (int i = from + 1; i < to; i++)
                if (graphics[i] is ImageView picture && picture.Hides(part, Opaque)) return true;
            return false;
        }
    }

    /// <summary>
    /// Describes the texts that could be read if this object didn't cover at least a part of them, such as a short
    /// message over a page.
    /// </summary>
    public IEnumerable<string> FindTextsBehind(SceneObject cover)
    {
        var parts = cover.GetAllBelow<Graphic>(withInactive: false).ToHashSet();
        var plates = parts.OfType<ImageView>().Select(static plate => RectMask.WorldRect(plate.Place)).ToList();
        var others = host.Drawing.ListBackToFront().OfType<Graphic>().Except(parts).ToList();
        for (int i = 0; i < others.Count; i++)
        {
            if (others[i] is not TextLabel { Canvas: not null } text) continue;

            var area = text.VisibleArea;
            float tolerance = ToWorld(text.Place, Tolerance);
            if (plates.Exists(plate => plate.Common(area) is var common
                    && common.Width > tolerance && common.Height > tolerance)
                && !others.Skip(i).OfType<ImageView>().Any(picture => picture.Hides(area, Opaque)))
                yield return $"{text.Object.Path}: \"{text.Text}\" is behind {cover.Path}";
        }
    }

    /// <summary>
    /// The visible part of a control's picture when the rest lies beyond the screen. What a list cuts off doesn't
    /// count, as it can be scrolled, nor does a picture that fills the whole screen.
    /// </summary>
    static Rect? FindShownPart(ImageView face)
    {
        if (face is not { TakesTouches: true, Canvas: not null, Color.A: > 0f, Opening: { } opening }
            || face.Object.GetAbove<Control>() == null) return null;

        var screen = Camera.MainView;
        var whole = RectMask.WorldRect(face.Place).Common(opening);
        var shown = whole.Common(screen);
        float tolerance = ToWorld(face.Place, Tolerance);
        if (shown.Width <= tolerance || shown.Height <= tolerance
            || Vector2.Distance(shown.Size, screen.Size) <= tolerance) return null;

        var beyond = whole.Size - shown.Size;
        return beyond.X > tolerance || beyond.Y > tolerance ? shown : null;
    }

    /// <summary>
    /// Null unless the picture stands between two texts, such as the arrow between the old and the new value, and one
    /// of them comes too near. A row keeps the distance by itself.
    /// </summary>
    static string? DescribeTouch(ImageView sign)
    {
        if (sign.Object.Parent is not { } parent || parent.Get<LayoutGroup>() != null) return null;

        var place = RectMask.WorldRect(sign.Place);
        var beside = parent.Children.Select(static child => child.Get<TextLabel>()).OfType<TextLabel>()
            .Where(text => IsSignBeside(place, text.VisibleArea)).ToList();
        var before = beside.Find(text => text.VisibleArea.Center.X < place.X);
        var after = beside.Find(text => text.VisibleArea.Center.X > place.Right);
        if (before == null || after == null) return null;

        float gap = ToWorld(sign.Place, Gap);
        return before.VisibleArea.Right + gap <= place.X && after.VisibleArea.X - gap >= place.Right ? null
            : $"{sign.Object.Path} touches \"{before.Text}\" or \"{after.Text}\"";
    }

    /// <summary>Whether a picture stands in the line of a text, and isn't much larger than its letters.</summary>
    static bool IsSignBeside(Rect picture, Rect text) =>
        text.Y < picture.Center.Y && text.Top > picture.Center.Y && picture.Width < text.Height * 2f;

    /// <summary>Converts a length in the units of a place to one in the world.</summary>
    static float ToWorld(Placement place, float length) =>
        Vector2.Distance(place.ToWorld(Vector2.Zero), place.ToWorld(new Vector2(length, 0f)));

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
