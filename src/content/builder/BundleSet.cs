using kvo.client;
using kvo.database;

namespace kvo.content.builder;

/// <summary>Decides which file belongs to which bundle, and which bundles need each other.</summary>
sealed class BundleSet
{
    static readonly string[] BuiltInFolders =
        ["OnMemoryData/", "Material/", "Data/", "Scenes/", "UI/Common/", "Motion/MotionObject/", TemplateBook.Kit];

    readonly SortedDictionary<string, BundlePlan> m_bundles = new(StringComparer.Ordinal);

    /// <summary>
    /// The bundle that the program needs before all others. All templates can use its files, so it needn't be listed
    /// as a dependency.
    /// </summary>
    public BundlePlan BuiltIn { get; } = new("builtin");

    public BundlePlan Server { get; } = new("server");

    /// <summary>The bundles that the asset host serves.</summary>
    public IEnumerable<BundlePlan> Hosted => m_bundles.Values;
    public IEnumerable<BundlePlan> All => [BuiltIn, Server, .. m_bundles.Values];

    /// <summary>
    /// Adds a file for everybody who needs it. The server has its own tables, which players never get, those of the
    /// client, and the enemies of each stage.
    /// </summary>
    public void Add(ContentFile file, ContentErrors errors)
    {
        bool isOnlyForServer = file.Path.StartsWith(ServerTables.FOLDER, StringComparison.Ordinal);
        if (isOnlyForServer || file.Path.StartsWith(MasterDataTables.MASTER_DATA_FOLDER, StringComparison.Ordinal)
            || file.Path.Contains("/entries_", StringComparison.Ordinal))
            Server.Add(file);
        if (isOnlyForServer) return;
        if (Find(file.Path) is { } bundle) Add(bundle, file, errors);
        else ReportLost(file.Place, file.Path, errors);
    }

    public void Add(TemplateText template, ContentErrors errors)
    {
        if (Find(template.Path) is not { } bundle)
        {
            ReportLost(template.Place, template.Path, errors);
            return;
        }
        Add(bundle, template, errors);
        if (bundle == BuiltIn) return;

        foreach (var path in template.Files.Select(file => file.Path)
            .Concat(template.Templates.Select(part => part.Path)))
            if (Find(path) is { } other && other != BuiltIn && other != bundle) bundle.Needs.Add(other.Name);
    }

    /// <summary>
    /// Lists all bundles that have to be loaded too, including indirect dependencies, because the client doesn't look
    /// for those.
    /// </summary>
    public IReadOnlyCollection<string> AllNeedsOf(BundlePlan bundle)
    {
        var found = new SortedSet<string>(StringComparer.Ordinal) { bundle.Name };
        var open = new Stack<BundlePlan>([bundle]);
        while (open.TryPop(out var next))
            foreach (var name in next.Needs)
                if (found.Add(name)) open.Push(m_bundles[name]);
        found.Remove(bundle.Name);
        return found;
    }

    BundlePlan? Find(string path)
    {
        if (BuiltInFolders.Any(folder => path.StartsWith(folder, StringComparison.Ordinal))) return BuiltIn;
        if (AssetPath.Split(path) is not { } place) return null;
        if (!m_bundles.TryGetValue(place.Bundle, out var bundle))
            m_bundles[place.Bundle] =
                bundle = new BundlePlan(place.Bundle, isEnciphered: path.Contains(MasterDataTables.MASTER_DATA_FOLDER));
        return bundle;
    }

    void Add(BundlePlan bundle, TemplateText template, ContentErrors errors)
    {
        Add(bundle, template.ToFile(), errors);
        foreach (var own in template.Own) Add(bundle, own with { Place = template.Place }, errors);
        if (bundle != BuiltIn) return;

        // These templates are read before any other bundle is loaded, so their files have to be built in.
        foreach (var file in template.Files) Add(bundle, file, errors);
        foreach (var part in template.Templates.Where(part => Find(part.Path) != BuiltIn))
            Add(bundle, part, errors);
    }

    static void Add(BundlePlan bundle, ContentFile file, ContentErrors errors)
    {
        if (bundle.Add(file) is { } other)
            errors.Add(file.Place, $"\"{file.Path}\" has the same name as \"{other.Path}\" in one bundle");
    }

    static void ReportLost(ContentPlace place, string path, ContentErrors errors) =>
        errors.Add(place, $"\"{path}\" lies in no bundle; expected a path of at least three parts");
}
