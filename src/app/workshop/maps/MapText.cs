using System.Numerics;
using System.Text.RegularExpressions;

namespace kvo.app.workshop.maps;

/// <summary>
/// The content of "maps.txt" and "stages.tsv" for one map. Its places can be changed and written back; everything else
/// stays unchanged.
/// </summary>
sealed partial class MapText
{
    const string MapFile = "look/maps.txt";
    const string StageFile = "game/stages.tsv";

    /// <summary>The columns with places in the tables of stages.</summary>
    static readonly Dictionary<string, string[]> StagePlaces = new()
    {
        ["layouts"] = ["gates"],
        ["points"] = ["m_point"],
        ["routes"] = ["m_omenPos", "m_points"],
    };

    /// <summary>
    /// Kinds of things on a map that have no connection to the stages, even if their places are equal.
    /// </summary>
    static readonly HashSet<string> Scenery = ["isle", "lake", "high", "bridge", "prop"];

    readonly string m_folder;
    readonly string m_map;
    readonly List<MapPlace> m_places = [];

    /// <summary>Circles and roads by place. Everything in the same place is moved together.</summary>
    readonly Dictionary<string, MapPlace> m_ways = [];

    /// <summary>The lines of both files: cells, each divided into places and the text between them.</summary>
    readonly List<string[][]> m_mapLines;
    readonly List<string[][]> m_stageLines;

    /// <summary>The text of each file as it was last read or written here.</summary>
    readonly Dictionary<string, string> m_texts = [];

    /// <param name="folder">The folder that holds "look" and "game".</param>
    public MapText(string folder, string map)
    {
        (m_folder, m_map) = (folder, map);
        m_mapLines = ReadMap(Read(MapFile));
        if (m_places.Count == 0)
            throw new ArgumentException($"{MapFile} has no places for \"{map}\". "
                + "A map that is like another one has the other one's places.");

        m_stageLines = ReadStages(Read(StageFile));
    }

    public IReadOnlyList<MapPlace> Places => m_places;

    /// <summary>
    /// The numbers of the layouts on this map, and whether the enemies come from the other side there.
    /// </summary>
    public Dictionary<string, bool> Layouts { get; } = [];

    /// <summary>
    /// Writes the places into both files. False if somebody else has changed one of them meanwhile, because those
    /// changes would be lost.
    /// </summary>
    public bool TrySave()
    {
        if (m_texts.Any(file => File.ReadAllText(PathOf(file.Key)) != file.Value)) return false;

        foreach (var place in m_places) place.Write();
        Save(MapFile, m_mapLines);
        Save(StageFile, m_stageLines);
        return true;
    }

    void Save(string file, List<string[][]> lines)
    {
        var texts = lines.Select(static line => string.Join('\t', line.Select(static cell => string.Concat(cell))));
        File.WriteAllText(PathOf(file), m_texts[file] = string.Join('\n', texts));
    }

    string Read(string file) => m_texts[file] = File.ReadAllText(PathOf(file));

    string PathOf(string file) => Path.Combine(m_folder, file);

    List<string[][]> ReadMap(string text)
    {
        var lines = new List<string[][]>();
        bool isInMap = false;
        foreach (string line in text.Split('\n'))
        {
            string[] words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words is ["map", var name, ..]) isInMap = name == m_map;
            else if (line is not [' ', ..]) isInMap = false;
            lines.Add([isInMap ? Cut(line, words[0]) : [line]]);
        }
        return lines;
    }

    List<string[][]> ReadStages(string text)
    {
        var lines = new List<string[][]>();
        string table = "";
        string[] columns = [];
        foreach (string line in text.Split('\n'))
        {
            string[] cells = line.Split('\t');
            if (line.StartsWith('#')) (table, columns) = (line[1..].Trim(), []);
            else if (columns.Length == 0) columns = cells;
            else if (table == "layouts" && cells.Length > 1 && cells[Array.IndexOf(columns, "map")] == m_map)
                Layouts.Add(cells[0], cells[Array.IndexOf(columns, "reversed")] == "1");

            var places = columns != cells && Layouts.ContainsKey(cells[0])
                ? StagePlaces.GetValueOrDefault(table, []) : [];
            lines.Add([.. cells.Select((cell, index) => index < columns.Length && places.Contains(columns[index])
                ? Cut(cell, table) : [cell])]);
        }
        return lines;
    }

    /// <summary>Divides a text into its places and the text between them.</summary>
    string[] Cut(string text, string kind)
    {
        string[] pieces = PlaceWords().Split(text);
        // Every second part is a place.
        for (int i = 1; i < pieces.Length; i += 2) PlaceOf(pieces[i], kind).AddSpot(pieces, i);
        return pieces;
    }

    MapPlace PlaceOf(string text, string kind)
    {
        if (!Scenery.Contains(kind) && m_ways.TryGetValue(text, out var known)) return known;

        string[] parts = text.Split(',');
        var place = new MapPlace(kind, new Vector2(Number(parts[0]), Number(parts[1])));
        m_places.Add(place);
        if (!Scenery.Contains(kind)) m_ways[text] = place;
        return place;
    }

    static float Number(string text) => float.Parse(text);

    [GeneratedRegex(@"(-?\d+(?:\.\d+)?,-?\d+(?:\.\d+)?)")]
    private static partial Regex PlaceWords();
}
