using kvo.database;
using kvo.engine.bundles;
using kvo.engine.formats;

namespace kvo.server.data;

/// <summary>Tables from the bundle that the content builder creates for the server.</summary>
public sealed class BundleData(Bundle bundle) : IMasterData
{
    public T Table<T>(string name) where T : DataAsset, new() => bundle.Load<T>(name) ?? new T();

    public IReadOnlyList<cUnitCard> Cards(string folder) =>
        [.. bundle.Paths.Where(path => path.Split('/') is [.., var holder, _] && holder == folder)
            .Select(bundle.Load<cUnitCard>).OfType<cUnitCard>()];
}
