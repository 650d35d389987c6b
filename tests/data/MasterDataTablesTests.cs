/*
 * Compares the lists in MasterDataTables and ServerTables with what reflection finds in the code,
 * in both directions: each file name must have an entry with a usable class, and each table class
 * must belong to an entry.
 */
using kvo.database;
using kvo.engine.formats;

namespace kvo.data.tests;

public class MasterDataTablesTests
{
    [Fact]
    public void Every_table_is_listed_once_with_its_class()
    {
        var names = typeof(MasterDataTables).GetFields().Where(field => field.Name.StartsWith("FILE_NAME_"))
            .Select(field => (string)field.GetValue(null)!);
        // Both sides are sorted but not made distinct, so a missing name fails just like one
        // listed twice.
        Assert.Equal(names.Order(), MasterDataTables.All.Select(table => table.Name).Order());
        foreach (var (_, type) in MasterDataTables.All.Concat(MasterDataTables.CardFolders))
            Assert.IsAssignableFrom<DataAsset>(Activator.CreateInstance(type));
    }

    [Fact]
    public void Every_table_class_is_used_by_an_asset()
    {
        var used = MasterDataTables.All.Concat(MasterDataTables.CardFolders).Concat(ServerTables.All)
            .Select(table => table.Type).ToHashSet();
        // Classes whose names begin with a small "o" are left out of the search.
        var unused = typeof(DataRow).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(DataAsset)) && !type.IsAbstract && type.Namespace == "kvo.database")
            .Where(type => !used.Contains(type) && !type.Name.StartsWith('o'))
            .Select(type => type.Name);

        // The values of units as material aren't loaded; the growth of units is in the table of rarities.
        Assert.Equal(["UnitRarityInfoTable"], unused);
    }
}
