/*
 * Builds the tables of a folder once; the returned function then looks up their data by exact
 * runtime type, so asking for a base type doesn't find records of derived ones.
 */
using kvo.client.battle;
using kvo.content.tables;

namespace kvo.app.workshop.maps;

/// <summary>The records of all maps in the present tables, by kind.</summary>
static class MapRecords
{
    public static Func<Type, oParent?> Read(string folder)
    {
        var kinds = GameTables.Build(folder).ToLookup(static asset => asset.Data.GetType());
        return type => kinds.Contains(type) ? Combine([.. kinds[type]]) : null;
    }

    static oParent Combine(IReadOnlyList<GameAsset> assets)
    {
        // The first name needs an underscore: "map_area_01" gives "map_area".
        string first = Path.GetFileNameWithoutExtension(assets[0].Path);
        return new oParent(first[..first.LastIndexOf('_')],
            [.. assets.Select(static asset => (Path.GetFileNameWithoutExtension(asset.Path), asset.Data))]);
    }
}
