/*
 * Sets up the client's data managers and fills them from bundles that are built in memory. The
 * constructor creates the managers, stores the assets, lets DataBaseManager preload them and then
 * prepares the tables, in this order because each step uses the result of the one before. Derived
 * tests pass their assets as pairs of path and data, made with helpers such as Table, Unit or
 * Ranks, and afterwards work with Player.
 */
using kvo.engine.bundles;

namespace kvo.client.tests.player;

/// <summary>
/// A player in a game with the master data of the test, loaded in the same way as in the game. All other tables are
/// empty.
/// </summary>
public abstract class PlayerTest : ClientTest
{
    /// <param name="assets">With their paths below the master data.</param>
    protected PlayerTest(params IEnumerable<(string Path, DataAsset Data)> assets)
    {
        // The managers come first, since the later steps reach them through their Instance.
        Manager<CanvasManager>();
        Manager<GeneralResourceLoader>();
        Manager<DataBaseManager>();
        Manager<SoundManager>();
        Manager<cUserStatusTableData>();
        Manager<cWalletManager>();
        Store(assets);
        Run(DataBaseManager.Instance.Preload());
        InitTables();
        // Drops the messages from loading, so that a test that counts complaints sees only those
        // from later steps.
        Complaints.Clear();
    }

    protected static UserData Player => UserData.Instance;

    /// <summary>A component that exists as long as the test, for subscriptions.</summary>
    protected static Component Screen => CanvasManager.Instance;

    /// <summary>Prepares the tables, as before each login.</summary>
    protected void InitTables()
    {
        // Runs after Preload, and again in a test that plays another login after Player.Clear.
        cWalletManager.Instance.Init();
        AbilityDataBase.Instance.Init();
        QuestDataBase.Instance.Init();
        UserData.Instance.Init();
        Run(cUserStatusTableData.Instance.LoadUserStatusJsonData());
        EquipmentManager.Instance.Init();
    }

    /// <summary>
    /// The path has to equal the one that Store builds from the table's name, as only then does
    /// this table replace the empty one.
    /// </summary>
    protected internal static (string Path, DataAsset Data) Table(string name, DataAsset table) =>
        ($"{MasterDataTables.DATA_FOLDER}/{name}", table);
    protected static (string Path, DataAsset Data) Unit(cUnitCard card) =>
        ($"{MasterDataTables.DATA_FOLDER_CARD_UNIT}/{card.id}.asset", card);
    protected static (string Path, DataAsset Data) Bom(cUnitCard card) =>
        ($"{MasterDataTables.DATA_FOLDER_CARD_BOM}/{card.id}.asset", card);
    protected static (string Path, DataAsset Data) Enemy(cEnemyData card) =>
        ($"{MasterDataTables.DATA_FOLDER_CARD_ENEMY}/{card.id}.asset", card);

    /// <param name="thresholds">The experience at which each rank of the player begins.</param>
    protected static (string Path, DataAsset Data) Ranks(params int[] thresholds) => Table(
        MasterDataTables.FILE_NAME_PLAYER_EXP_TABLE,
        JsonMapper.Read<PlayerRankExperienceTable>(
            $$$"""{"table":{"table":[{{{string.Join(',', thresholds)}}}]}}"""));

    protected internal static (string Path, DataAsset Data) Settings(
        params (ExtraDefine.Int Key, int Value)[] values)
    {
        // The key is written as the number of its enum value, so a pair with the value 5 ends in
        // "m_value":5.
        var entries = values.Select(static entry => $$"""{"m_key":{{(int)entry.Key}},"m_value":{{entry.Value}}}""");
        return Table(MasterDataTables.FILE_NAME_PROPERTY_SHEET,
            JsonMapper.Read<Property>($$"""{"m_propertyInt":[{{string.Join(',', entries)}}]}"""));
    }

    void Store(IEnumerable<(string Path, DataAsset Data)> assets)
    {
        // Begins with an empty instance of each known table, so a test only has to name those it
        // fills. The types need a constructor without parameters.
        var all = MasterDataTables.All.ToDictionary(
            static table => $"{MasterDataTables.DATA_FOLDER}/{table.Name}",
                static table => (DataAsset)Activator.CreateInstance(table.Type)!);
        // An asset with a known path replaces the empty table, and a new path, such as that of a
        // card, is added. If a path occurs twice, the last one wins.
        foreach (var (path, data) in assets) all[path] = data;
        // Writes one bundle for the data folder and one for each folder of cards, even if a folder
        // has no assets.
        foreach (string folder in (string[])[MasterDataTables.DATA_FOLDER,
            .. MasterDataTables.CardFolders.Select(static cards => cards.Name)])
        {
            var writer = new BundleWriter(
                AssetPath.BundleOfFolder($"{MasterDataTables.MASTER_DATA_FOLDER}/{folder}")!);
            foreach (var (path, data) in all)
                if (path.StartsWith(folder + "/", StringComparison.Ordinal))
                    writer.AddData($"{MasterDataTables.MASTER_DATA_FOLDER}/{path}", data);
            Host.Assets.Load(writer.ToArray());
        }
    }
}
