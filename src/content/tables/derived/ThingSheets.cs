using System.Numerics;
using kvo.content.art.maps;
using kvo.content.tables.sheets;

namespace kvo.content.tables.derived;

/// <summary>
/// Creates the tables about the things on layouts from "maps.txt": "stages/things" has a line for each tree and
/// lantern, "stages/pictures" the numbers of the ground pictures, "stages/grounds" the size of each layout and the
/// place of its lamp.
/// </summary>
static class ThingSheets
{
    public static void Add(SheetBook book, IReadOnlyList<MapPlan> maps, ContentErrors errors)
    {
        var layouts = book["stages/layouts"];
        var things = layouts.Derive("stages/things", "m_layoutId", "m_deployId", "m_objId", "m_drawPos", "m_order");
        var pictures = layouts.Derive("stages/pictures", "m_groundId", "m_objId", "picture", "tint");
        var grounds = layouts.Derive("stages/grounds", [.. layouts.Columns, "m_width", "m_height", "m_corePos"]);
        book.Add(things);
        book.Add(pictures);
        book.Add(grounds);

        var numbers = new Dictionary<(string Ground, string Picture), int>();
        foreach (var layout in layouts.Rows)
        {
            if (maps.FirstOrDefault(map => map.Name == layout["map"]) is not { } map)
            {
                errors.Add(layout.Place, $"map is \"{layout["map"]}\"; maps.txt has none of this name");
                continue;
            }

            bool isReversed = layout["reversed"] == "1";
            var core = map.CoreOf(isReversed);
            grounds.Add(layout.Line, [.. layout.With(), $"{map.Width}", $"{map.Height}", Place(core.X, core.Y)]);
            var standing = map.ThingsOf(isReversed).ToList();
            var lowGates = standing.Where(entry => entry.Thing.Picture == map.Land.Gate)
                .Select(static entry => entry.Foot).Where(gate => IsLeftInFront(map, gate)).ToList();
            int deployId = 0;
            foreach (var (thing, foot) in standing)
            {
                string ground = layout["m_groundId"];
                if (!numbers.TryGetValue((ground, thing.Picture), out int number))
                {
                    number = numbers[(ground, thing.Picture)] = numbers.Keys.Count(known => known.Ground == ground) + 1;
                    pictures.Add(layout.Line, [ground, $"{number}", thing.Picture, TintOf(map, thing)]);
                }
                // Places are counted from the middle of the ground, upwards.
                string place = Place(foot.X - map.Width / 2f, map.Height / 2f - foot.Y);
                bool isBelowFigures = thing.IsFlat || lowGates.Exists(gate => IsAtGate(gate, foot));
                things.Add(layout.Line,
                    [layout["m_layoutId"], $"{++deployId}", $"{number}", place, isBelowFigures ? "-1" : "0"]);
            }
        }
    }

    /// <summary>
    /// Whether enemies come out in front of the gate, which must not cover them then. Bosses are so large that it would
    /// do so for seconds. Behind other gates, a road leads up.
    /// </summary>
    static bool IsLeftInFront(MapPlan map, Vector2 gate)
    {
        const float Near = 40f, Steep = 50f;
        return map.Roads
            .SelectMany(static road => new[] { (Start: road[0], Next: road[1]), (Start: road[^1], Next: road[^2]) })
            .Where(end => Vector2.Distance(end.Start, gate) < Near)
            .All(end => end.Next.Y > gate.Y - Steep);
    }

    /// <summary>Whether something is the gate itself, or looks out from behind it.</summary>
    static bool IsAtGate(Vector2 gate, Vector2 foot)
    {
        const float Width = 110f, Height = 150f;
        return MathF.Abs(foot.X - gate.X) < Width && foot.Y <= gate.Y && foot.Y > gate.Y - Height;
    }

    /// <summary>High grounds have the colours of their land, and gates, lamps and lanterns shine.</summary>
    static string TintOf(MapPlan map, Standing thing) =>
        thing.IsLamp || thing.Picture == map.Land.Gate || thing.Picture == map.Land.Core
            || thing.Picture.StartsWith(map.Ground, StringComparison.Ordinal) ? Land.White : map.Land.Tint;

    static string Place(float x, float y) => $"{x},{y}";
}
