using kvo.database;
using kvo.engine.formats;

namespace kvo.data.tests;

public class MasterDataTablesTests
{
    [Fact]
    public void The_catalogue_names_every_asset_once_and_knows_its_class()
    {
        Assert.Equal(102, MasterDataTables.Preloaded.Count);
        Assert.Equal(3, MasterDataTables.OnDemand.Count);
        Assert.Equal(["UnitCard", "BomCard", "EnemyData"], MasterDataTables.CardFolders.Select(folder => folder.Name));
        Assert.Equal(105, MasterDataTables.All.DistinctBy(table => table.Name).Count());

        foreach (var (_, type) in MasterDataTables.All.Concat(MasterDataTables.CardFolders))
            Assert.IsAssignableFrom<DataAsset>(Activator.CreateInstance(type));
    }

    [Fact]
    public void Every_table_class_is_used_by_an_asset()
    {
        var used = MasterDataTables.All.Concat(MasterDataTables.CardFolders).Concat(ServerTables.All).Select(table => table.Type).ToHashSet();
        var unused = typeof(DataRow).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(DataAsset)) && !type.IsAbstract && type.Namespace == "kvo.database")
            .Where(type => !used.Contains(type) && !type.Name.StartsWith('o'))
            .Select(type => type.Name);

        // Nothing loads the worth of used-up units; the growth of units stands in the rarities.
        Assert.Equal(["UnitRarityInfoTable"], unused);
    }
}
