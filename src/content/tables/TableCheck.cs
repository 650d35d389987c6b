using kvo.engine.formats;

namespace kvo.content.tables;

/// <summary>Reads all tables and tells what is wrong with them, without building anything.</summary>
public static class TableCheck
{
    /// <returns>0 if everything fits.</returns>
    public static int Run(string folder)
    {
        try
        {
            var assets = GameTables.Build(folder);
            Console.WriteLine($"{assets.Count} assets, {assets.Sum(asset => (long)JsonMapper.Write(asset.Data).Length) / 1024:N0} KB");
            return 0;
        }
        catch (TableException faults)
        {
            Console.Error.WriteLine(faults.Message);
            return 1;
        }
    }
}
