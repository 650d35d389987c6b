using kvo.content.art.album;
using kvo.content.art.figures;
using kvo.content.art.maps;
using kvo.content.art.outlines;

namespace kvo.content.art;

/// <summary>Everything from which pictures are composed: parts, the recipes of the units, the maps.</summary>
public sealed class ArtLibrary
{
    readonly Dictionary<string, Part> m_parts = [];
    readonly List<OutlineError> m_errors = [];

    ArtLibrary(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(folder, "shapes"), "*.txt")
            .Order(StringComparer.Ordinal))
            ReadParts($"shapes/{Path.GetFileName(file)}", File.ReadAllText(file));
        Recipes = RecipeReader.Read("recipes.txt", File.ReadAllText(Path.Combine(folder, "recipes.txt")), m_errors.Add);
        Moves = MovesReader.Read("moves.txt", File.ReadAllText(Path.Combine(folder, "moves.txt")), m_errors.Add);
        Poses = PoseFile.Read("poses.txt", File.ReadAllText(Path.Combine(folder, "poses.txt")), m_errors.Add);
        Effects = EffectReader.Read("effects.txt", File.ReadAllText(Path.Combine(folder, "effects.txt")), m_errors.Add);
        foreach (var recipe in Recipes)
            foreach (var fault in RecipeReader.Unknown(recipe, this))
                m_errors.Add(new OutlineError("recipes.txt", recipe.Line, fault));
        foreach (var enemy in Poses.Enemies.Values)
            foreach (var part in enemy.Parts.Where(part => Find(part) == null).Distinct())
                m_errors.Add(new OutlineError("poses.txt", enemy.Line,
                    $"{enemy.Name} needs \"{part}\", which shapes/ doesn't draw"));
        foreach (var effect in Effects)
            foreach (var part in effect.Sprites.Select(sprite => sprite.Part)
                .Where(part => !EffectSkeleton.IsText(part) && Find(part) == null).Distinct())
                m_errors.Add(new OutlineError("effects.txt", effect.Line,
                    $"{effect.Name} needs \"{part}\", which shapes/ doesn't draw"));
        Maps = new MapReader("maps.txt", this, m_errors.Add).Read(File.ReadAllText(Path.Combine(folder, "maps.txt")));
        Album = AlbumReader.Read("album.txt", File.ReadAllText(Path.Combine(folder, "album.txt")), this, m_errors.Add);
        if (m_errors.Count > 0) return;

        foreach (var map in Maps) ReadParts("maps.txt", GroundWriter.Write(map));
    }

    public IEnumerable<Part> Parts => m_parts.Values;
    public IReadOnlyList<Recipe> Recipes { get; }
    public IReadOnlyList<MapPlan> Maps { get; }
    public Moves Moves { get; }
    public PoseFile Poses { get; }
    public IReadOnlyList<EffectPlan> Effects { get; }
    public IReadOnlyList<AlbumPicture> Album { get; }

    public Part this[string name] =>
        Find(name) ?? throw new FormatException($"no outlines in look/shapes are called \"{name}\"");

    public Part? Find(string name) => m_parts.GetValueOrDefault(name);

    /// <summary>Reads the folder "look". Faults of all files come together in one exception.</summary>
    public static ArtLibrary Read(string folder)
    {
        var library = new ArtLibrary(folder);
        return library.m_errors.Count == 0 ? library : throw new OutlineException(library.m_errors);
    }

    void ReadParts(string file, string text)
    {
        foreach (var part in new OutlineReader(file, RecipeReader.ColorFields, m_errors.Add).Read(text))
            if (!m_parts.TryAdd(part.Name, part))
                m_errors.Add(new OutlineError(file, part.Line, $"\"{part.Name}\" exists already"));
    }
}
