using System.Globalization;
using System.Numerics;
using kvo.content.art.colours;

namespace kvo.content.art.maps;

/// <summary>Reads "maps.txt": lands first, then a block for each map.</summary>
public sealed class MapReader(string file, ArtLibrary art, ContentErrors errors)
{
    /// <summary>
    /// How far the place of high ground is below its upper edge, for sorting it among other flat things. It is drawn
    /// below all figures.
    /// </summary>
    const float HighGroundFoot = 26f;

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
    int m_line;

    public IReadOnlyList<MapPlan> Read(string text)
    {
        var blocks = new List<Block>();
        foreach (var (number, line, words) in WordLines.Of(text))
        {
            m_line = number;
            if (words is ["land", var name, ..]) m_lands[name] = ReadLand(name, Fields(words.Skip(2)));
            else if (words is ["map", _, ..]) blocks.Add(new(words, [], m_line));
            else if (line[0] == ' ' && blocks.Count > 0 && Lines.Contains(words[0])) blocks[^1].Lines.Add(words);
            else
                Report(
                    $"\"{words[0]}\" is unknown here; expected land, map, or below a map {string.Join(", ", Lines)}");
        }
        return [.. blocks.Select(block => ReadMap(block, blocks)).OfType<MapPlan>()];
    }

    Land ReadLand(string name, Dictionary<string, string> fields)
    {
        foreach (var (color, count) in LandColors)
            if (fields.GetValueOrDefault(color, "").Split(',') is var colors
                && (colors.Length != count || colors.Any(text => !Palette.TryFind(text, out _))))
                Report($"land {name}: {color} is \"{fields.GetValueOrDefault(color)}\"; "
                    + $"expected {(count == 1 ? "a colour" : $"{count} colours")}");
        return new Land(name, fields);
    }

    MapPlan? ReadMap(Block block, IReadOnlyList<Block> blocks)
    {
        m_line = block.Start;
        try
        {
            var (head, lines, _) = Complete(block, blocks);
            var fields = Fields(head.Skip(2).Where(word => !word.StartsWith("gate=", StringComparison.Ordinal)));
            var gates = head.Where(word => word.StartsWith("gate=", StringComparison.Ordinal))
                .Select(word => Point(word[5..])).ToList();
            if (!m_lands.TryGetValue(fields.GetValueOrDefault("land", ""), out var land))
                throw new FormatException("has no land; expected land=meadow or another that stands above");
            var size = fields["size"].Split('x');
            var core = Point(fields["core"]);
            return new MapPlan(block.Name, land, int.Parse(size[0]), int.Parse(size[1]))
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
                Things = [.. HighGrounds(block.Name, lines), .. Props(lines),
                    .. gates.Select(gate => new Standing(land.Gate, gate, false)),
                    new Standing(land.Core, core, false)],
            };
        }
        catch (Exception fault) when (fault is FormatException or KeyNotFoundException or IndexOutOfRangeException)
        {
            Report($"map {block.Name}: {fault.Message}");
            return null;
        }
    }

    /// <summary>Adds what a map takes over from the one that it is like: its size, its places and its things.</summary>
    static Block Complete(Block block, IReadOnlyList<Block> blocks)
    {
        if (block.Find("like=") is not { } like) return block;

        if (blocks.FirstOrDefault(other => other != block && other.Name == like) is not { } model)
            throw new FormatException($"is like \"{like}\"; expected the name of another map");
        string[] missing = block.Find("without=")?.Split(',') ?? [];
        return block with
        {
            Head = [.. block.Head,
                .. model.Head.Skip(2).Where(static word => !word.StartsWith("land=", StringComparison.Ordinal))],
            Lines = [.. model.Lines.Where(line => line[0] != "prop" || !missing.Contains(line[1])), .. block.Lines],
        };
    }

    static IEnumerable<Standing> HighGrounds(string map, List<string[]> lines) =>
        PointLists(lines, "high").Select((points, index) =>
        {
            float middle = (points.Min(point => point.X) + points.Max(point => point.X)) / 2f;
            return new Standing($"map.{map}.high{index + 1}",
                new Vector2(middle, points.Min(point => point.Y) + HighGroundFoot), true);
        });

    IEnumerable<Standing> Props(List<string[]> lines) => lines.Where(line => line[0] == "prop").SelectMany(line =>
    {
        if (art.Find($"prop.{line[1]}") is not { } part)
            throw new FormatException($"no outlines are called \"prop.{line[1]}\"");
        return line.Skip(2).Select(place => new Standing(part.Name, Point(place), part.IsFlat, part.IsLamp));
    });

    static List<IReadOnlyList<Vector2>> PointLists(List<string[]> lines, string kind) =>
        [.. lines.Where(line => line[0] == kind)
            .Select(IReadOnlyList<Vector2> (line) => [.. line.Skip(1).Select(Point)])];

    Dictionary<string, string> Fields(IEnumerable<string> words)
    {
        var fields = new Dictionary<string, string>();
        foreach (var pair in words.Select(word => word.Split('=', 2)))
            if (!fields.TryAdd(pair[0], pair.ElementAtOrDefault(1) ?? "")) Report($"\"{pair[0]}\" stands twice");
        return fields;
    }

    static Vector2 Point(string text) =>
        text.Split(',') is [var x, var y] && float.TryParse(x, NumberStyles.Float, null, out float left)
            && float.TryParse(y, NumberStyles.Float, null, out float top)
            ? new Vector2(left, top)
            : throw new FormatException($"\"{text}\" is no place; expected x,y");

    void Report(string message) => errors.Add(file, m_line, message);

    /// <summary>The words of a map's first line, and those of the lines below it.</summary>
    sealed record Block(string[] Head, List<string[]> Lines, int Start)
    {
        public string Name => Head[1];

        /// <summary>What stands behind a mark such as "like="; null if the mark is missing.</summary>
        public string? Find(string mark) => Array.Find(Head, word => word.StartsWith(mark, StringComparison.Ordinal))
            ?[mark.Length..];
    }
}
