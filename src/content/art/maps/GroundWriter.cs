using System.Numerics;
using System.Text;

namespace kvo.content.art.maps;

/// <summary>
/// Draws the ground of a map from its plan, in the words of the outline files: a part for all that lies below the figures,
/// and one for each high ground, which is sorted among them.
/// </summary>
sealed class GroundWriter
{
    /// <summary>What the places and sizes in the sky are meant for; larger maps have them larger.</summary>
    const float ScreenWidth = 1280f, ScreenHeight = 720f;

    const float CliffHeight = 30f, FacetWidth = 46f, RockDepth = 118f, ScallopWidth = 26f;

    /// <summary>Rock hangs down unevenly.</summary>
    static readonly float[] Hanging = [1f, 0.82f, 1.04f, 0.74f, 0.96f, 0.66f, 0.9f];

    /// <summary>What gives light at night.</summary>
    static readonly HashSet<string> Lamps = ["prop.townlamp", "prop.lanterns", "prop.stall"];

    static readonly (float X, float Y, float Size, float Alpha)[] Clouds =
        [(0.14f, 0.2f, 0.8f, 0.7f), (0.8f, 0.13f, 0.8f, 0.65f), (0.66f, 0.11f, 0.5f, 0.5f), (0.2f, 0.84f, 1.3f, 0.75f), (0.95f, 0.78f, 1.3f, 0.75f), (0.6f, 0.93f, 1.1f, 0.6f)];
    static readonly (float X, float Y, float Size)[] FarIsles = [(0.26f, 0.1f, 0.9f), (0.9f, 0.09f, 0.7f), (0.04f, 0.14f, 0.55f)];

    readonly MapPlan m_map;
    readonly StringBuilder m_text = new();
    readonly float m_scale;

    GroundWriter(MapPlan map)
    {
        m_map = map;
        m_scale = map.Width / ScreenWidth;
    }

    string Grass => Color("grass");
    string High => Color("high");
    string Rock => Colors("earth")[0];
    string RockShade => Colors("earth")[1];
    string RockFoot => Colors("earth")[2];
    bool IsNight => m_map.Land.Values.ContainsKey("moon");

    public static string Write(MapPlan map)
    {
        var writer = new GroundWriter(map);
        writer.AddGround();
        for (int i = 0; i < map.HighGrounds.Count; i++) writer.AddHighGround($"{map.Ground}.high{i + 1}", map.HighGrounds[i]);
        return writer.m_text.ToString();
    }

    void AddGround()
    {
        Add($"@ {m_map.Ground}");
        AddSky();
        foreach (var isle in m_map.Isles) AddIsle(new Curve(isle, isClosed: true));
        foreach (var bridge in m_map.Bridges) AddBridge(bridge[0], bridge[^1]);
    }

    void AddSky()
    {
        var sky = Colors("sky");
        Add($"grad {sky[0]} {sky[1]} | 0 0 {m_map.Width} {m_map.Height}");
        AddStars();
        if (IsNight) AddMoon(new Vector2(m_map.Width / 2f, m_map.Height * 0.13f));
        foreach (var (x, y, size) in FarIsles)
        {
            Add($"group translate({x * m_map.Width:0.#},{y * m_map.Height:0.#}) scale({size * m_scale:0.##})");
            Add($" fill {sky[0]}~{sky[1]}:50~{Rock}:12 | M-60,0C-40,-14 40,-16 62,0C50,12 30,14 24,30L10,24L2,46L-14,28L-24,34C-30,14 -50,14 -60,0Z");
            Add($" fill {Grass}~{sky[1]}:50 | M-62,0C-40,-18 40,-20 64,0C40,10 -40,10 -62,0Z");
            Add($" fill #E6B7A8~{sky[1]}:25 | M-14,-10L-14,-24L-22,-24L0,-38L22,-24L14,-24L14,-10Z");
        }
        foreach (var (x, y, size, alpha) in Clouds)
        {
            Add($"group translate({x * m_map.Width:0.#},{y * m_map.Height:0.#}) scale({size * m_scale:0.##})");
            Add($" fill {Color("cloud")} a{alpha} | M-78,20C-100,20 -104,-8 -80,-12C-78,-36 -46,-44 -32,-28C-20,-52 22,-52 30,-24C50,-38 78,-24 74,-4C98,-4 98,20 76,20Z");
        }
    }

    /// <summary>Stars at night, snowflakes by day.</summary>
    void AddStars()
    {
        if (!m_map.Land.Values.TryGetValue("stars", out var number)) return;

        float area = m_scale * m_map.Height / ScreenHeight;
        for (int i = 0; i < int.Parse(number) * area; i++)
        {
            // Steps of the golden ratio and its cousin spread evenly and never line up.
            float x = (i * 0.7549f + 0.1f) % 1f * m_map.Width, y = (i * 0.5698f + 0.05f) % 1f * m_map.Height * 0.8f;
            if (IsNight && i % 7 == 3) Add($"fill #FFF3CF a0.9 | M{x:0.#},{y - 6f:0.#}l1.4,4.6l4.6,1.4l-4.6,1.4l-1.4,4.6l-1.4,-4.6l-4.6,-1.4l4.6,-1.4Z");
            else Add($"fill white a0.7 | {Ellipse(new Vector2(x, y), 1.2f + i % 4 * 0.3f, 1.2f + i % 4 * 0.3f)}");
        }
    }

    void AddMoon(Vector2 middle)
    {
        float size = 40f * m_scale;
        Add($"fill white a0.08 | {Ellipse(middle, size * 1.5f, size * 1.5f)}");
        Add($"fill {Color("moon")} | {Ellipse(middle, size, size)}");
        Add($"fill {Color("moon")}~sun:20 | {Ellipse(middle + new Vector2(-0.3f, -0.2f) * size, size * 0.15f, size * 0.15f)}");
        Add($"fill {Color("moon")}~sun:20 | {Ellipse(middle + new Vector2(0.3f, 0.3f) * size, size * 0.2f, size * 0.2f)}");
    }

    void AddIsle(Curve isle)
    {
        var shore = new Shore(isle);
        AddRock(shore);
        Add($"shape {Color("lip")} | {Scallops(shore)}");
        Add($"shape {Grass} | {isle.Path}");
        var middle = isle.Steps.Aggregate((sum, step) => sum + step) / isle.Steps.Count;
        foreach (int side in (int[])[-1, 1]) Add($" fill {Grass}~white:16 a0.5 | {Ellipse(middle + new Vector2(150f, -8f) * side, 150f, 42f)}");
        AddRoads();
        foreach (var thing in m_map.Things.Where(thing => IsNight && Lamps.Contains(thing.Picture)))
        {
            Add($" fill #FFE3B0 a0.17 | {Ellipse(thing.Foot, 74f, 27f)}");
            Add($" fill #FFE3B0 a0.16 | {Ellipse(thing.Foot, 44f, 16f)}");
        }
        foreach (var lake in m_map.Lakes) AddLake(new Curve(lake, isClosed: true));
        Add($" line {Grass}~white:42 9 a0.75 | {isle.Path}");
    }

    /// <summary>Hangs below an isle, in facets, deepest in the middle.</summary>
    void AddRock(Shore shore)
    {
        int facets = Math.Max(3, (int)MathF.Round(shore.Width / FacetWidth));
        float middle = (shore.Left + shore.Right) / 2f, deepest = Math.Min(RockDepth, shore.Width * 0.36f);
        var tops = Enumerable.Range(0, facets + 1).Select(i => float.Lerp(shore.Left, shore.Right, (float)i / facets)).Select(x => new Vector2(x, shore.HeightAt(x))).ToList();
        var feet = tops.Select((top, i) =>
        {
            float depth = float.Lerp(0.16f, 1f, MathF.Pow(Math.Max(MathF.Sin(MathF.PI * i / facets), 0f), 0.7f)) * Hanging[i % Hanging.Length];
            return new Vector2(middle + (top.X - middle) * 0.9f, top.Y + deepest * depth);
        }).ToList();

        Add($"shape {Rock} | {Polygon([.. shore.Edge, .. Enumerable.Reverse(feet)])}");
        for (int i = 0; i < facets; i++)
            if (i % 3 != 0) Add($" fill {Rock}~{RockShade}:{(i % 3 == 1 ? 72 : 36)} | {Polygon([tops[i], tops[i + 1], feet[i + 1], feet[i]])}");
        float lowest = feet.Max(foot => foot.Y);
        Add($" fill {RockFoot} a0.45 | {Polygon([.. feet.Select(foot => foot - new Vector2(0f, 23.6f)), new(shore.Right, lowest), new(shore.Left, lowest)])}");
        AddEdgeShadow(shore, 13f, width: 12f, alpha: 0.35f);
    }

    void AddEdgeShadow(Shore shore, float below, float width, float alpha)
    {
        Add($" group translate(0,{below})");
        Add($"  line {RockFoot} {width} a{alpha} | {Polygon(shore.Edge)[..^1]}");
    }

    static string Scallops(Shore shore)
    {
        var path = new StringBuilder(Place('M', shore.Edge[0]));
        int number = Math.Max(1, (int)MathF.Round(shore.Width / ScallopWidth));
        for (int i = 0; i < number; i++)
        {
            float from = float.Lerp(shore.Left, shore.Right, (float)i / number), to = float.Lerp(shore.Left, shore.Right, (i + 1f) / number);
            float middle = (from + to) / 2f;
            path.Append(Place('Q', new Vector2(middle, shore.HeightAt(middle) + (i % 2 == 0 ? 21f : 15f)))).Append(Place(' ', new Vector2(to, shore.HeightAt(to))));
        }
        foreach (var step in shore.Edge.Reverse()) path.Append(Place('L', step - new Vector2(0f, 6f)));
        return path.Append('Z').ToString();
    }

    void AddRoads()
    {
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
        foreach (var (x, y, toX, toY) in ((float, float, float, float)[])[(0.16f, 0.37f, 0.26f, 0.28f), (0.85f, 0.56f, 0.92f, 0.44f), (0.16f, 0.69f, 0.27f, 0.78f), (0.67f, 0.83f, 0.82f, 0.72f)])
            Add($"  line white 4 a0.85 | M{left + x * width:0.#},{top + y * height:0.#}L{left + toX * width:0.#},{top + toY * height:0.#}");
        Add($"  line white 6 a0.8 | {lake.Path}");
    }

    /// <summary>Planks on two ropes that sag a little.</summary>
    void AddBridge(Vector2 from, Vector2 to)
    {
        int planks = Math.Max(3, (int)MathF.Round(Vector2.Distance(from, to) / 13f));
        Vector2 Sagging(float t, float above) => Vector2.Lerp(from, to, t) + new Vector2(0f, 9f * MathF.Sin(MathF.PI * t) - above);
        string Rope(float above) => Polygon([.. Enumerable.Range(0, planks + 1).Select(i => Sagging((float)i / planks, above))])[..^1];

        Add($"line #A9785A 3.4 | {Rope(40f)}");
        for (int i = 0; i < planks; i++)
        {
            var place = Sagging((i + 0.5f) / planks, 25f);
            string wood = i % 2 == 0 ? "#E6BC8E shade #C59E92" : "#D9A978 shade #BB9081";
            Add($"shape {wood} 0,-5 | M{place.X - 4f:0.#},{place.Y:0.#}h8a2,2 0 0 1 2,2v46a2,2 0 0 1 -2,2h-8a2,2 0 0 1 -2,-2v-46a2,2 0 0 1 2,-2Z");
        }
        Add($"line #A9785A 3.4 | {Rope(-12f)}");
        foreach (var post in (Vector2[])[from, to])
            foreach (float above in (float[])[43f, -7f])
                Add($"shape #B5835C | M{post.X - 4f:0.#},{post.Y - above:0.#}h8v20h-8Z");
    }

    void AddHighGround(string name, IReadOnlyList<Vector2> points)
    {
        var top = new Curve(points, isClosed: true);
        var shore = new Shore(top);
        var down = new Vector2(0f, CliffHeight);
        Add($"@ {name}");
        Add($"fill {Color("shadow")} a0.28 | {new Curve([.. points.Select(point => point + down + new Vector2(0f, 7f))], isClosed: true).Path}");
        Add($"shape {Rock} | {Polygon([.. shore.Edge, .. shore.Edge.Reverse().Select(step => step + down)])}");
        int stripe = 0;
        for (float x = shore.Left + 18f; x < shore.Right; x += 30f)
            Add($" fill {RockShade} a{(stripe++ % 2 == 0 ? 0.3f : 0.55f)} | M{x:0.#},0h15v{m_map.Height}h-15Z");
        AddEdgeShadow(shore, 7f, width: 8f, alpha: 0.4f);
        Add($"shape {High} | {top.Path}");
        Add($" line {High}~white:45 8 a0.8 | {top.Path}");
    }

    string Color(string use) => m_map.Land.Values[use];
    string[] Colors(string use) => Color(use).Split(',');

    static string Ellipse(Vector2 middle, float width, float height) => $"M{middle.X - width:0.#},{middle.Y:0.#}a{width:0.#},{height:0.#} 0 1 1 {2f * width:0.#},0a{width:0.#},{height:0.#} 0 1 1 {-2f * width:0.#},0Z";

    static string Polygon(IEnumerable<Vector2> places) => string.Concat(places.Select((place, index) => Place(index == 0 ? 'M' : 'L', place))) + "Z";

    static string Place(char command, Vector2 place) => $"{command}{place.X:0.#},{place.Y:0.#}";

    void Add(string line) => m_text.AppendLine(line);
}
