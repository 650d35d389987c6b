/*
 * Reads the drawing texts into one library and checks that they fit together. The constructor does
 * everything in a fixed order: shapes first, then the files that name them, then maps and album,
 * whose readers already use this library. Faults gather in m_errors and are thrown together at two
 * points, so a finished library has passed all checks. Last, the ground of each map is turned into
 * parts, which are found by name like the others.
 */
using kvo.content.art.album;
using kvo.content.art.figures;
using kvo.content.art.maps;
using kvo.content.art.outlines;

namespace kvo.content.art;

/// <summary>Everything from which pictures are composed: parts, the recipes of the units, the maps.</summary>
public sealed class ArtLibrary
{
    readonly Dictionary<string, Part> m_parts = [];
    readonly ContentErrors m_errors = new();
    readonly string m_folder;

    ArtLibrary(string folder)
    {
        m_folder = folder;
        // The fixed order decides which of two parts with the same name stays and which is
        // reported, whatever order the file system gives.
        foreach (var file in Directory.EnumerateFiles(Path.Combine(folder, "shapes"), "*.txt")
            .Order(StringComparer.Ordinal))
            AddParts(Read($"shapes/{Path.GetFileName(file)}", ReadParts));
        Recipes = Read("recipes.txt", RecipeReader.Read);
        Moves = Read("moves.txt", MovesReader.Read);
        Poses = Read("poses.txt", PoseFile.Read);
        Effects = Read("effects.txt", EffectReader.Read);
        // These checks look names up in the library, so they must come after the shapes.
        foreach (var recipe in Recipes) Report(recipe.Place, RecipeReader.Unknown(recipe, this));
        foreach (var face in Moves.Faces.Values) Report(face.Place, Forms.Unknown(face.Values, this));
        foreach (var line in Poses.Standing.Lines) Report(line.Place, line.Unknown(this));
        foreach (var banner in Poses.Banners.Values) Report(banner.Place, banner.Unknown(this));
        foreach (var enemy in Poses.Enemies.Values)
            Report(enemy.Place, Undrawn(enemy.Pieces.Select(piece => piece.Part)));
        foreach (var sprite in Effects.SelectMany(effect => effect.Sprites).Where(sprite => !sprite.IsText))
            Report(sprite.Line, Undrawn([sprite.Part]));
        // The reader receives a library that is only partly filled: Maps and Album are still null
        // at this point.
        Maps = Read("maps.txt", (file, text, errors) => new MapReader(this, errors).Read(file, text));
        Album = Read("album.txt", (file, text, errors) => AlbumReader.Read(file, text, this, errors));
        // Grounds are written only from maps without faults, so the first errors must be thrown
        // before this loop.
        m_errors.ThrowIfAny();

        foreach (var map in Maps)
            m_errors.Try(map.Place, () => AddParts(
                new OutlineReader(RecipeReader.ColorFields, m_errors).Read(map.Place, GroundWriter.Write(map))));
        m_errors.ThrowIfAny();
    }

    public IEnumerable<Part> Parts => m_parts.Values;
    public IReadOnlyList<Recipe> Recipes { get; }
    public IReadOnlyList<MapPlan> Maps { get; }
    public Moves Moves { get; }
    public PoseFile Poses { get; }
    public IReadOnlyList<EffectPlan> Effects { get; }
    public IReadOnlyList<AlbumPicture> Album { get; }

    /// <summary>Everybody who is drawn by name: units, enemies and support units.</summary>
    public IEnumerable<Design> Designs => Recipes.Concat<Design>(Poses.Enemies.Values);

    /// <summary>
    /// For names that must exist. The FormatException carries no place; inside ContentErrors.Try it
    /// gets that of the line being read. Find returns null instead.
    /// </summary>
    public Part this[string name] =>
        Find(name) ?? throw new FormatException($"no outlines in look/shapes are called \"{name}\"");

    public Part? Find(string name) => m_parts.GetValueOrDefault(name);

    /// <summary>
    /// Recipes come before enemies, so a recipe wins if both have the name.
    /// </summary>
    public Design? FindDesign(string name) => Designs.FirstOrDefault(design => design.Name == name);

    /// <summary>Reads the folder "look".</summary>
    /// <exception cref="ContentException">Something is wrong; it tells the faults of all files at once.</exception>
    public static ArtLibrary Read(string folder) => new(folder);

    T Read<T>(string file, Func<string, string, ContentErrors, T> read) =>
        read($"look/{file}", File.ReadAllText(Path.Combine(m_folder, file)), m_errors);

    static IReadOnlyList<Part> ReadParts(string file, string text, ContentErrors errors) =>
        new OutlineReader(RecipeReader.ColorFields, errors).Read(file, text);

    void AddParts(IEnumerable<Part> parts)
    {
        // The first part keeps the name; a later one is left out and reported at its own place.
        foreach (var part in parts)
            if (!m_parts.TryAdd(part.Name, part)) m_errors.Add(part.Place, $"\"{part.Name}\" exists already");
    }

    /// <summary>
    /// A missing part that is named three times in one list gives one message.
    /// </summary>
    IEnumerable<string> Undrawn(IEnumerable<string> parts) => parts.Where(part => Find(part) == null).Distinct()
        .Select(static part => $"needs \"{part}\", which shapes/ doesn't draw");

    void Report(ContentPlace place, IEnumerable<string> faults)
    {
        foreach (string fault in faults) m_errors.Add(place, fault);
    }
}
