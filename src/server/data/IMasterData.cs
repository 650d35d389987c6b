using kvo.database;
using kvo.engine.formats;

namespace kvo.server.data;

/// <summary>The tables that client and server share.</summary>
public interface IMasterData
{
    /// <param name="name">One of <see cref="MasterDataTables"/>.</param>
    /// <returns>An empty table if there is none.</returns>
    T Table<T>(string name) where T : DataAsset, new();

    /// <summary>All cards of a folder, units for example.</summary>
    IReadOnlyList<cUnitCard> Cards(string folder);
}
