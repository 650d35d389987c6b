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

    ArtLibrary(string folder)
    {
        foreach (var file in Directory.EnumerateFiles(Path.Combine(folder, "shapes"), "*.txt")
            .Order(StringComparer.Ordinal))
            ReadParts($"shapes/{Path.GetFileName(file)}", File.ReadAllText(file));
        Recipes = RecipeReader.Read("recipes.txt", File.ReadAllText(Path.Combine(folder, "recipes.txt")), m_errors);
        Moves = MovesReader.Read("moves.txt", File.ReadAllText(Path.Combine(folder, "moves.txt")), m_errors);
        Poses = PoseFile.Read("poses.txt", File.ReadAllText(Path.Combine(folder, "poses.txt")), m_errors);
        Effects = EffectReader.Read("effects.txt", File.ReadAllText(Path.Combine(folder, "effects.txt")), m_errors);
        foreach (var recipe in Recipes)
            foreach (var fault in RecipeReader.Unknown(recipe, this))
                m_errors.Add("recipes.txt", recipe.Line, fault);
        foreach (var enemy in Poses.Enemies.Values)
            foreach (var part in enemy.Pieces.Select(piece => piece.Part).Where(part => Find(part) == null).Distinct())
                m_errors.Add("poses.txt", enemy.Line, $"{enemy.Name} needs \"{part}\", which shapes/ doesn't draw");
        foreach (var effect in Effects)
            foreach (var part in effect.Sprites.Select(sprite => sprite.Part)
                .Where(part => !EffectSkeleton.IsText(part) && Find(part) == null).Distinct())
                m_errors.Add("effects.txt", effect.Line, $"{effect.Name} needs \"{part}\", which shapes/ doesn't draw");
        Maps = new MapReader("maps.txt", this, m_errors).Read(File.ReadAllText(Path.Combine(folder, "maps.txt")));
        Album = AlbumReader.Read("album.txt", File.ReadAllText(Path.Combine(folder, "album.txt")), this, m_errors);
        m_errors.ThrowIfAny();

        foreach (var map in Maps) ReadParts("maps.txt", GroundWriter.Write(map));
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

    public Part this[string name] =>
        Find(name) ?? throw new FormatException($"no outlines in look/shapes are called \"{name}\"");

    public Part? Find(string name) => m_parts.GetValueOrDefault(name);

    public Design? FindDesign(string name) => Designs.FirstOrDefault(design => design.Name == name);

    /// <summary>Reads the folder "look".</summary>
    /// <exception cref="ContentException">Something is wrong; it tells the faults of all files at once.</exception>
    public static ArtLibrary Read(string folder) => new(folder);

    void ReadParts(string file, string text)
    {
        foreach (var part in new OutlineReader(file, RecipeReader.ColorFields, m_errors).Read(text))
            if (!m_parts.TryAdd(part.Name, part))
                m_errors.Add(file, part.Line, $"\"{part.Name}\" exists already");
    }
}
