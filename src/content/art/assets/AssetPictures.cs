using System.Globalization;
using System.Text.RegularExpressions;
using kvo.content.art.pictures;
using kvo.content.tables;
using kvo.content.tables.sheets;

namespace kvo.content.art.assets;

/// <summary>All pictures that the game looks up by their paths, from "pictures.txt" and the tables.</summary>
public sealed partial class AssetPictures
{
    readonly ArtPictures m_art;
    readonly SheetBook m_book;
    readonly AssetFile m_file;
    readonly TableErrors m_errors;
    readonly Dictionary<string, PictureJob> m_jobs = [];

    AssetPictures(ArtLibrary art, SheetBook book, string text, TableErrors errors)
    {
        m_art = new ArtPictures(art);
        m_book = book;
        m_errors = errors;
        m_file = new AssetFile(text, errors);
        foreach (var line in m_file.Lines) Add(line);
    }

    /// <summary>Each picture is called like the path that the game asks for, with or without an ending.</summary>
    /// <param name="folder">Holds "look" and the tables.</param>
    public static IReadOnlyCollection<PictureJob> List(string folder, ArtLibrary art, SheetBook book, TableErrors errors) =>
        new AssetPictures(art, book, File.ReadAllText(Path.Combine(folder, AssetFile.Name)), errors).m_jobs.Values;

    void Add(AssetLine line)
    {
        if (line.Tables.Count + line.Names.Count == 0) Add(line, _ => null);
        foreach (var name in line.Names) Add(line, field => field.Length == 0 ? name : null);
        foreach (var table in line.Tables)
        {
            if (!m_book.TryFind(table, out var sheet))
            {
                m_errors.Add(AssetFile.Name, line.Line, $"there is no table \"{table}\"");
                continue;
            }
            foreach (var row in sheet.Rows)
            {
                var joined = Join(line, row);
                Add(line, column => row.Sheet.Has(column) ? row[column] : joined?.Sheet.Has(column) == true ? joined[column] : null);
            }
        }
    }

    SheetRow? Join(AssetLine line, SheetRow row) => line.Join is { } join && m_book.TryFind(join.Table, out var other)
        ? other.Rows.FirstOrDefault(found => join.Pairs.All(pair => found[pair.Column] == row[pair.Own]))
        : null;

    void Add(AssetLine line, Func<string, string?> find)
    {
        var path = Fill(line, line.Path, find);
        var drawing = Fill(line, line.Drawing, find);
        if (path.Length == 0 || m_jobs.ContainsKey(path)) return;

        if (m_art.Find(drawing, path, line.Title == null ? null : find(line.Title)) is { } job) m_jobs.Add(path, job);
        else m_errors.Add(AssetFile.Name, line.Line, $"nothing is drawn as \"{drawing}\" for {path}");
    }

    string Fill(AssetLine line, string pattern, Func<string, string?> find) => Field().Replace(pattern, match =>
    {
        var cell = find(match.Groups["column"].Value);
        var form = match.Groups["form"].Value;
        if (match.Groups["words"].Success && cell != null) cell = m_file.Translate(match.Groups["words"].Value, cell);
        if (cell == null)
        {
            m_errors.Add(AssetFile.Name, line.Line, $"{match.Value} has no value");
            return "";
        }
        if (form == "_") return cell.Replace('.', '_');
        return form.Length > 0 && int.TryParse(cell, CultureInfo.InvariantCulture, out int number) ? number.ToString($"D{form}", CultureInfo.InvariantCulture) : cell;
    });

    [GeneratedRegex(@"\{(?<column>[^:@}]*)(:(?<form>[^}]+))?(@(?<words>[^}]+))?\}")]
    private static partial Regex Field();
}
