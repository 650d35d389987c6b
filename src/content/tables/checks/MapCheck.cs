/*
 * Goes through the layouts of stages, finds the drawn map of each, and compares the layout's
 * circles with it. On the way it makes sure that a ground id stands for one map only.
 */
using System.Numerics;
using kvo.content.art;
using kvo.content.art.maps;
using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>Compares the tables about maps with the drawings in "maps.txt".</summary>
sealed class MapCheck : ContentCheck
{
    protected override void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        var mapOfGround = new Dictionary<string, string>();
        foreach (var layout in book["stages/layouts"].Rows)
        {
            // A layout whose map has no drawing is skipped without an error, along with its
            // circles.
            if (art.Maps.FirstOrDefault(map => map.Name == layout["map"]) is not { } map) continue;

            string ground = layout["m_groundId"];
            // The first layout with a ground decides its map. Later ones may share the ground if
            // they name the same map.
            if (!mapOfGround.TryAdd(ground, map.Name) && mapOfGround[ground] != map.Name)
                errors.Add(layout.Place, $"m_groundId is {ground}, which is the map {mapOfGround[ground]}");
            CheckCircles([.. book["stages/points"].Rows.Where(circle => circle["m_layoutId"] == layout["m_layoutId"])],
                map, errors);
        }
    }

    /// <summary>Checks that circles lie where the map shows them, and that neighbours know each other.</summary>
    static void CheckCircles(IReadOnlyList<SheetRow> circles, MapPlan map, ContentErrors errors)
    {
        foreach (var circle in circles)
        {
            string kind = circle["m_summonType"];
            // Kinds other than "Near" and "Far" may lie at any place of the map. Places are
            // compared as text, so m_point has to be written just as Text does it: "640,360" fits,
            // "640, 360" doesn't.
            var places = (kind switch { "Near" => map.Near, "Far" => map.Far, _ => map.All }).Select(Text).ToList();
            if (!places.Contains(circle["m_point"]))
                errors.Add(circle.Place,
                    $"m_point is \"{circle["m_point"]}\"; map {map.Name} has {kind} at {string.Join(' ', places)}");

            // If circle 3 names 4 but 4 doesn't name 3, the error is reported at circle 3. Only
            // circles of the same layout are compared.
            foreach (var other in circles.Where(other => Knows(circle, other) && !Knows(other, circle)))
                errors.Add(circle.Place,
                    $"m_edge names {other["m_pointId"]}, which doesn't name {circle["m_pointId"]}");
        }
    }

    /// <summary>
    /// Splitting first keeps "1" from being found in "12".
    /// </summary>
    static bool Knows(SheetRow circle, SheetRow other) => circle["m_edge"].Split(',').Contains(other["m_pointId"]);

    static string Text(Vector2 place) => $"{place.X},{place.Y}";
}
