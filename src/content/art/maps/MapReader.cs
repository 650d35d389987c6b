/*
 * Turns the text of lands and maps into MapPlans in two passes. The first checks and stores each
 * land and only gathers the words and lines of each map as a Block. The second builds the plans,
 * once all blocks are known, so a map may be like one that stands below it. ReadMap first lets
 * Complete merge in the model, then reads the head as fields and sorts the lines by kind. What
 * breaks the rules is thrown as a FormatException. Lands and blocks stay in the reader, so a
 * second Read would also build the earlier maps again.
 */
using System.Numerics;
using kvo.content.art.colours;
using kvo.content.art.outlines;

namespace kvo.content.art.maps;

/// <summary>Reads "maps.txt": lands first, then a block for each map.</summary>
public sealed class MapReader(ArtLibrary art, ContentErrors errors)
{
    /// <summary>
    /// How far the place of high ground is below its upper edge, for sorting it among other flat things. It is drawn
    /// below all figures.
    /// </summary>
    const float HighGroundFoot = 26f;

    const int LargestSide = 4000;

    static readonly HashSet<string> Lines = ["isle", "bridge", "lake", "road", "high", "near", "far", "all", "prop"];

    /// <summary>The number of colours for each use.</summary>
    static readonly Dictionary<string, int> LandColors = new()
    {
        ["sky"] = 2,
        ["cloud"] = 1,
        ["grass"] = 1,
        ["lip"] = 1,
        ["high"] = 1,
        ["shadow"] = 1,
        ["earth"] = 3,
        ["road"] = 1,
        ["edge"] = 1,
    };

    readonly Dictionary<string, Land> m_lands = [];
    readonly List<Block> m_blocks = [];

    public IReadOnlyList<MapPlan> Read(string file, string text)
    {
        WordLines.Read(file, text, errors, (place, line, words) =>
        {
            // The land is stored before Check looks at it, so a land with a wrong colour does not
            // also make its maps fail for want of a land. A later land of the same name replaces
            // the earlier one.
            if (words is ["land", var name, ..]) Check(m_lands[name] = new Land(name, Fields(words.Skip(2))));
            else if (words is ["map", _, ..]) m_blocks.Add(new(place, words, []));
            else if (line[0] == ' ' && m_blocks.Count > 0 && Lines.Contains(words[0]))
                m_blocks[^1].Lines.Add(ReadLine(words));
            else
                throw new FormatException(
                    $"\"{words[0]}\" is unknown here; expected land, map, or below a map {string.Join(", ", Lines)}");
        });
        var maps = new List<MapPlan>();
        // Each map is tried on its own under the place of its first line.
        foreach (var block in m_blocks) errors.Try(block.Place, () => maps.Add(ReadMap(block)));
        return maps;
    }

    void Check(Land land)
    {
        var fields = land.Values;
        foreach (var (color, count) in LandColors)
            if (fields.GetValueOrDefault(color, "").Split(',') is var colors
                && (colors.Length != count || colors.Any(text => !Palette.TryFind(text, out _))))
                throw new FormatException($"{color} is \"{fields.GetValueOrDefault(color)}\"; "
                    + $"expected {(count == 1 ? "a colour" : $"{count} colours")}");
        // Only proves that both pictures exist; the result is dropped, as Land builds the names
        // itself.
        foreach (string building in (string[])["gate", "core"])
            Thing(fields.GetValueOrDefault(building) ?? throw new FormatException($"has no {building}"));
        if (fields.GetValueOrDefault("moon") is { } moon and not "none") Palette.Check(moon);
        if (fields.GetValueOrDefault("tint") is { } tint) Palette.Check(tint);
        // Stars parses its text whenever it is read. Reading it here brings up a bad number with
        // the land, not later while a sky is drawn.
        _ = land.Stars;
    }

    /// <summary>Reads the line of a thing with its places, or the points of a ground or of circles.</summary>
    MapLine ReadLine(string[] words)
    {
        // A prop has its name before its places, so "prop tree 10,20 30,40" gives one thing with
        // two points, while "road 10,20 30,40" starts with the points at once.
        bool isThing = words[0] == "prop";
        return new MapLine(words[0], isThing ? Thing(words[1]) : null,
            [.. words.Skip(isThing ? 2 : 1).Select(Point)]);
    }

    Part Thing(string name) => art.Find($"prop.{name}")
        ?? throw new FormatException($"no outlines are called \"prop.{name}\"");

    MapPlan ReadMap(Block block)
    {
        var (_, head, lines) = Complete(block);
        // A map may have several gates, but Fields refuses a key that stands twice, so the gates
        // are taken out first and read on their own.
        var fields = Fields(head.Skip(2).Where(word => !word.StartsWith("gate=", StringComparison.Ordinal)));
        var gates = head.Where(word => word.StartsWith("gate=", StringComparison.Ordinal))
            .Select(word => Point(word[5..])).ToList();
        if (gates.Count == 0) throw new FormatException("has no gate; expected gate=x,y");
        if (!m_lands.TryGetValue(fields.GetValueOrDefault("land", ""), out var land))
            throw new FormatException("has no land; expected land=meadow or another that stands above");
        var size = fields.GetValueOrDefault("size", "").Split('x');
        if (size.Length != 2) throw new FormatException("has no size; expected one like size=1280x720");
        var core = Point(fields.GetValueOrDefault("core", ""));
        // In Things, the high grounds come first, then the props line by line, the gates and the
        // lamp. Gates and lamp carry the land's picture names, by which MapPlan.ThingsOf knows
        // them when it swaps their places.
        return new MapPlan(block.Place, block.Name, land,
            Measures.Whole(size[0], LargestSide), Measures.Whole(size[1], LargestSide))
        {
            Gates = gates,
            Core = core,
            Isles = PointLists(lines, "isle"),
            Lakes = PointLists(lines, "lake"),
            Bridges = PointLists(lines, "bridge"),
            Roads = PointLists(lines, "road"),
            HighGrounds = PointLists(lines, "high"),
            Near = [.. PointLists(lines, "near").SelectMany(points => points)],
            Far = [.. PointLists(lines, "far").SelectMany(points => points)],
            All = [.. PointLists(lines, "all").SelectMany(points => points)],
            Things = [.. HighGrounds(block.Name, lines), .. lines.SelectMany(Standing),
                .. gates.Select(gate => new Standing(land.Gate, gate, false)),
                new Standing(land.Core, core, false)],
        };
    }

    /// <summary>Adds what a map takes over from the one that it is like: its size, its places and its things.</summary>
    Block Complete(Block block)
    {
        // Goes one step only. The heads are joined, and Fields then refuses doubles: a map that is
        // like another must not repeat its size or core, and the model must not have a like= of
        // its own. Gates of both add up. The land is not taken over, so the map has to name one.
        if (block.Find("like=") is not { } like) return block;

        // A map cannot be its own model.
        if (m_blocks.Find(other => other != block && other.Name == like) is not { } model)
            throw new FormatException($"is like \"{like}\"; expected the name of another map");
        // With "without=tree,rock" the model's lines for prop.tree and prop.rock are left out.
        // Lines without a thing stay, and so do the map's own lines.
        string[] missing = [.. block.Find("without=")?.Split(',').Select(static thing => $"prop.{thing}") ?? []];
        // Makes a new block with new lists, because the model is still to be built itself and may
        // serve other maps. Its lines come first, so its high grounds keep the lower numbers.
        return block with
        {
            Head = [.. block.Head,
                .. model.Head.Skip(2).Where(static word => !word.StartsWith("land=", StringComparison.Ordinal))],
            Lines = [.. model.Lines.Where(line => !missing.Contains(line.Thing?.Name)), .. block.Lines],
        };
    }

    /// <summary>
    /// The names must match those that GroundWriter.Write gives. Points from x 100 to 300 with the
    /// highest at y 200 give a foot at 200,226.
    /// </summary>
    static IEnumerable<Standing> HighGrounds(string map, List<MapLine> lines) =>
        PointLists(lines, "high").Select((points, index) =>
        {
            float middle = (points.Min(point => point.X) + points.Max(point => point.X)) / 2f;
            return new Standing($"map.{map}.high{index + 1}",
                new Vector2(middle, points.Min(point => point.Y) + HighGroundFoot), true);
        });

    static IEnumerable<Standing> Standing(MapLine line) => line.Thing is not { } part ? []
        : line.Points.Select(place => new Standing(part.Name, place, part.IsFlat, part.IsLamp));

    /// <summary>
    /// Keeps one list for each line, so two "isle" lines are two isles; only the circles are joined
    /// into one list afterwards.
    /// </summary>
    static List<IReadOnlyList<Vector2>> PointLists(List<MapLine> lines, string kind) =>
        [.. lines.Where(line => line.Kind == kind).Select(static line => line.Points)];

    /// <summary>
    /// Splits at the first equals sign only, so a value may contain others. A word without one
    /// becomes a key with an empty value.
    /// </summary>
    static Dictionary<string, string> Fields(IEnumerable<string> words)
    {
        var fields = new Dictionary<string, string>();
        foreach (var pair in words.Select(word => word.Split('=', 2)))
            if (!fields.TryAdd(pair[0], pair.ElementAtOrDefault(1) ?? ""))
                throw new FormatException($"\"{pair[0]}\" stands twice");
        return fields;
    }

    static Vector2 Point(string text)
    {
        var place = Measures.Point(text);
        return new Vector2(place.X, place.Y);
    }

    /// <summary>A line below a map: a thing or a kind of ground, and its places.</summary>
    sealed record MapLine(string Kind, Part? Thing, IReadOnlyList<Vector2> Points);

    /// <summary>The words of a map's first line, and the lines below it.</summary>
    sealed record Block(ContentPlace Place, string[] Head, List<MapLine> Lines)
    {
        /// <summary>
        /// Present in every block, since Read makes one only from a line with at least two words.
        /// </summary>
        public string Name => Head[1];

        /// <summary>What stands behind a mark such as "like="; null if the mark is missing.</summary>
        public string? Find(string mark) => Array.Find(Head, word => word.StartsWith(mark, StringComparison.Ordinal))
            ?[mark.Length..];
    }
}
