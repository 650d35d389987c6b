/*
 * Turns a MapPlan into outline text, which collects in m_text through Add. Write makes a writer
 * for one map, lets AddGround write the common picture with sky, isles and bridges, then adds one
 * named part for each high ground. A line that starts with @ begins a part, so everything written
 * up to the next one belongs to it. Colours are looked up in the map's Land by their use.
 */
using System.Numerics;
using System.Text;

namespace kvo.content.art.maps;

/// <summary>
/// Draws the ground of a map from its plan, in the form of the outline files: one part for everything below the
/// figures, and one for each high ground, which is sorted among them.
/// </summary>
sealed partial class GroundWriter
{
    /// <summary>The screen for which places and sizes in the sky are given. On larger maps they are larger.</summary>
    const float ScreenWidth = 1280f, ScreenHeight = 720f;

    const float CliffHeight = 30f;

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
    bool IsNight => m_map.Land.IsNight;

    public static string Write(MapPlan map)
    {
        var writer = new GroundWriter(map);
        writer.AddGround();
        // The names count from 1 in the order of the plan. MapReader gives its flat things the
        // same names, so both have to change together.
        for (int i = 0; i < map.HighGrounds.Count; i++)
            writer.AddHighGround($"{map.Ground}.high{i + 1}", map.HighGrounds[i]);
        return writer.m_text.ToString();
    }

    void AddGround()
    {
        Add($"@ {m_map.Ground}");
        AddSky();
        foreach (var isle in m_map.Isles) AddIsle(new Curve(isle, isClosed: true));
        foreach (var bridge in m_map.Bridges) AddBridge(bridge[0], bridge[^1]);
    }

    void AddHighGround(string name, IReadOnlyList<Vector2> points)
    {
        var top = new Curve(points, isClosed: true);
        var shore = new Shore(top);
        var down = new Vector2(0f, CliffHeight);
        Add($"@ {name}");
        // The shadow lies 7 below the foot of the cliff, so 37 below the top.
        var shadow = new Curve([.. points.Select(point => point + down + new Vector2(0f, 7f))], isClosed: true);
        Add($"fill {Color("shadow")} a0.28 | {shadow.Path}");
        Add($"shape {Rock} | {Polygon([.. shore.Edge, .. shore.Edge.Reverse().Select(step => step + down)])}");
        int stripe = 0;
        // Stripes 15 wide stand every 30, the first 18 from the left: a shore 100 wide gets them
        // at 18, 48 and 78. They run the height of the map, far beyond the cliff, and are indented
        // under its shape.
        for (float x = shore.Left + 18f; x < shore.Right; x += 30f)
            Add($" fill {RockShade} a{(stripe++ % 2 == 0 ? 0.3f : 0.55f)} | M{x:0.#},0h15v{m_map.Height}h-15Z");
        AddEdgeShadow(shore, 7f, width: 8f, alpha: 0.4f);
        Add($"shape {High} | {top.Path}");
        Add($" line {High}~white:45 8 a0.8 | {top.Path}");
    }

    string Color(string use) => m_map.Land.Values[use];
    string[] Colors(string use) => Color(use).Split(',');

    /// <summary>
    /// Width and height are radii, not full sizes. Two half arcs are needed because a single arc
    /// cannot end where it starts.
    /// </summary>
    static string Ellipse(Vector2 middle, float width, float height) =>
        $"M{middle.X - width:0.#},{middle.Y:0.#}"
            + $"a{width:0.#},{height:0.#} 0 1 1 {2f * width:0.#},0"
            + $"a{width:0.#},{height:0.#} 0 1 1 {-2f * width:0.#},0Z";

    /// <summary>
    /// Always ends in Z; callers that want an open line cut off that last character.
    /// </summary>
    static string Polygon(IEnumerable<Vector2> places) =>
        string.Concat(places.Select((place, index) => Place(index == 0 ? 'M' : 'L', place))) + "Z";

    static string Place(char command, Vector2 place) => $"{command}{place.X:0.#},{place.Y:0.#}";

    void Add(string line) => m_text.AppendLine(line);
}
