/*
 * Writes the outline lines for isles, roads, lakes and bridges, which AddGround asks for after the
 * sky. AddIsle works from back to front: rock, scalloped lip, grass, then what lies on the grass,
 * and the bright rim last so that nothing covers it. Shore gives the front edge from which rock
 * and lip hang, while the Curve itself gives the full outline of the grass. Since Add only appends
 * text, the order of the calls is the order of the drawing.
 */
using System.Numerics;
using System.Text;

namespace kvo.content.art.maps;

/// <summary>An island: rock below, grass above, and everything on it.</summary>
sealed partial class GroundWriter
{
    const float FacetWidth = 46f, RockDepth = 118f, ScallopWidth = 26f;

    /// <summary>The depths of the rock, which is uneven at its lower edge.</summary>
    static readonly float[] Hanging = [1f, 0.82f, 1.04f, 0.74f, 0.96f, 0.66f, 0.9f];

    void AddIsle(Curve isle)
    {
        var shore = new Shore(isle);
        AddRock(shore);
        Add($"shape {Color("lip")} | {Scallops(shore)}");
        Add($"shape {Grass} | {isle.Path}");
        // The mean of the curve's places, not of its bounds. The two light patches lie 150 to
        // either side, the left one 8 lower and the right one 8 higher.
        var middle = isle.Steps.Aggregate((sum, step) => sum + step) / isle.Steps.Count;
        foreach (int side in (int[])[-1, 1])
            Add($" fill {Grass}~white:16 a0.5 | {Ellipse(middle + new Vector2(150f, -8f) * side, 150f, 42f)}");
        AddRoads();
        // Roads, lamps and lakes are those of the whole map, so they are written again under the
        // grass of each isle.
        foreach (var thing in m_map.Things.Where(thing => IsNight && thing.IsLamp))
        {
            Add($" fill #FFE3B0 a0.17 | {Ellipse(thing.Foot, 74f, 27f)}");
            Add($" fill #FFE3B0 a0.16 | {Ellipse(thing.Foot, 44f, 16f)}");
        }
        foreach (var lake in m_map.Lakes) AddLake(new Curve(lake, isClosed: true));
        Add($" line {Grass}~white:42 9 a0.75 | {isle.Path}");
    }

    /// <summary>Adds the rock below an isle, in facets, deepest in the middle.</summary>
    void AddRock(Shore shore)
    {
        // A shore 460 wide gets 10 facets and the full depth of 118. One 200 wide gets 4, and its
        // depth is held to 72 so that small isles do not look like pillars.
        int facets = Math.Max(3, (int)MathF.Round(shore.Width / FacetWidth));
        float middle = (shore.Left + shore.Right) / 2f, deepest = Math.Min(RockDepth, shore.Width * 0.36f);
        var tops = Enumerable.Range(0, facets + 1).Select(i => float.Lerp(shore.Left, shore.Right, (float)i / facets))
            .Select(x => new Vector2(x, shore.HeightAt(x))).ToList();
        var feet = tops.Select((top, i) =>
        {
            // At the last foot the sine of a rounded pi falls just below zero, and a fractional
            // power of that would be NaN, hence the Max. With 10 facets, foot 0 hangs 0.16 of the
            // deepest and foot 5, where the arch is 1, hangs 0.66 of it.
            float arch = MathF.Pow(Math.Max(MathF.Sin(MathF.PI * i / facets), 0f), 0.7f);
            float depth = float.Lerp(0.16f, 1f, arch) * Hanging[i % Hanging.Length];
            return new Vector2(middle + (top.X - middle) * 0.9f, top.Y + deepest * depth);
        }).ToList();

        // The edge runs left to right, so the feet are taken backwards; otherwise the outline
        // would cross itself.
        Add($"shape {Rock} | {Polygon([.. shore.Edge, .. Enumerable.Reverse(feet)])}");
        // Facets repeat in threes: one plain, one shaded at 72, one at 36.
        for (int i = 0; i < facets; i++)
            if (i % 3 != 0)
                Add($" fill {Rock}~{RockShade}:{(i % 3 == 1 ? 72 : 36)} | "
                    + Polygon([tops[i], tops[i + 1], feet[i + 1], feet[i]]));
        float lowest = feet.Max(foot => foot.Y);
        var raised = feet.Select(foot => foot - new Vector2(0f, 23.6f));
        // Darkens the bottom of the rock, from 23.6 above each foot down to the level of the
        // lowest one.
        Add($" fill {RockFoot} a0.45 | {Polygon([.. raised, new(shore.Right, lowest), new(shore.Left, lowest)])}");
        AddEdgeShadow(shore, 13f, width: 12f, alpha: 0.35f);
    }

    void AddEdgeShadow(Shore shore, float below, float width, float alpha)
    {
        Add($" group translate(0,{below})");
        // Cutting off the last character removes the Z of Polygon, so the line stays open along
        // the front edge.
        Add($"  line {RockFoot} {width} a{alpha} | {Polygon(shore.Edge)[..^1]}");
    }

    static string Scallops(Shore shore)
    {
        var path = new StringBuilder(Place('M', shore.Edge[0]));
        int number = Math.Max(1, (int)MathF.Round(shore.Width / ScallopWidth));
        for (int i = 0; i < number; i++)
        {
            float from = float.Lerp(shore.Left, shore.Right, (float)i / number),
                to = float.Lerp(shore.Left, shore.Right, (i + 1f) / number);
            float middle = (from + to) / 2f;
            // The first point is the control point, the second the end. On a level edge the curve
            // hangs half as low as its control point, so 10.5 and 7.5 in turn.
            path.Append(Place('Q', new Vector2(middle, shore.HeightAt(middle) + (i % 2 == 0 ? 21f : 15f))))
                .Append(Place(' ', new Vector2(to, shore.HeightAt(to))));
        }
        // Goes back 6 above the edge, so the lip reaches under the grass and leaves no gap.
        foreach (var step in shore.Edge.Reverse()) path.Append(Place('L', step - new Vector2(0f, 6f)));
        return path.Append('Z').ToString();
    }

    void AddRoads()
    {
        // Each pass covers all roads before the next starts. Where roads meet, no border then cuts
        // across another's surface; 66 against 58 leaves 4 of border on each side.
        var roads = m_map.Roads.Select(road => new Curve(road, isClosed: false).Path).ToList();
        foreach (var road in roads) Add($" line {Color("edge")} 66 | {road}");
        foreach (var road in roads) Add($" line {Color("road")} 58 | {road}");
        foreach (var road in roads)
        {
            Add(" group translate(0,-3)");
            Add($"  line {Color("road")}~white:32 29 a0.7 | {road}");
        }
    }

    void AddLake(Curve lake)
    {
        var (left, top) = (lake.Steps.Min(step => step.X), lake.Steps.Min(step => step.Y));
        float width = lake.Steps.Max(step => step.X) - left, height = lake.Steps.Max(step => step.Y) - top;
        Add($" shape #A9D9F2 shade #7FB4DC 0,7 | {lake.Path}");
        // The glints are given as parts of the lake's bounds. In a lake that starts at 100 and is
        // 200 wide, the first runs from x 132 to 152.
        foreach (var (x, y, toX, toY) in ((float, float, float, float)[])[(0.16f, 0.37f, 0.26f, 0.28f),
            (0.85f, 0.56f, 0.92f, 0.44f), (0.16f, 0.69f, 0.27f, 0.78f), (0.67f, 0.83f, 0.82f, 0.72f)])
            Add($"  line white 4 a0.85 | M{left + x * width:0.#},{top + y * height:0.#}"
                + $"L{left + toX * width:0.#},{top + toY * height:0.#}");
        Add($"  line white 6 a0.8 | {lake.Path}");
    }

    /// <summary>Adds a bridge of planks on two ropes that sag a little.</summary>
    void AddBridge(Vector2 from, Vector2 to)
    {
        // Planks are 12 wide and about 13 apart on a level bridge, so 130 pixels take 10 planks.
        int planks = Math.Max(3, (int)MathF.Round(Vector2.Distance(from, to) / 13f));
        // The sag is 0 at both ends and 9 in the middle; a negative above puts the place below the
        // line of the bridge.
        Vector2 Sagging(float t, float above) =>
            Vector2.Lerp(from, to, t) + new Vector2(0f, 9f * MathF.Sin(MathF.PI * t) - above);
        string Rope(float above) =>
            Polygon([.. Enumerable.Range(0, planks + 1).Select(i => Sagging((float)i / planks, above))])[..^1];

        Add($"line #A9785A 3.4 | {Rope(40f)}");
        for (int i = 0; i < planks; i++)
        {
            var place = Sagging((i + 0.5f) / planks, 25f);
            string wood = i % 2 == 0 ? "#E6BC8E shade #C59E92" : "#D9A978 shade #BB9081";
            Add($"shape {wood} 0,-5 | M{place.X - 4f:0.#},{place.Y:0.#}"
                + "h8a2,2 0 0 1 2,2v46a2,2 0 0 1 -2,2h-8a2,2 0 0 1 -2,-2v-46a2,2 0 0 1 2,-2Z");
        }
        Add($"line #A9785A 3.4 | {Rope(-12f)}");
        // Posts are 20 high and start 3 above the upper rope and 5 above the lower one, so both
        // ropes end on them.
        foreach (var post in (Vector2[])[from, to])
            foreach (float above in (float[])[43f, -7f])
                Add($"shape #B5835C | M{post.X - 4f:0.#},{post.Y - above:0.#}h8v20h-8Z");
    }
}
