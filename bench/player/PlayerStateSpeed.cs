/*
 * Measures how fast the client takes over player state that the server sends, and how fast it
 * makes unit data from it. Prepare comes first: it creates the managers and loads small made-up
 * tables whose ids fit those of the units and items sent here. The first measurement then fills an
 * empty player, and the later ones work on the state it leaves behind, so their order matters.
 */
using kvo.api;
using kvo.client;
using kvo.client.net;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.bundles;
using kvo.engine.formats;
using ServerData;
using PlayerUnit = kvo.api.PlayerUnit;

namespace kvo.bench.player;

/// <summary>The time to apply replies, for a player who has collected for years.</summary>
sealed class PlayerStateSpeed : Measurement
{
    const int Units = 2000, Items = 5000, Equipment = 200;
    const string Scope = "player@ABC";

    public override IEnumerable<Result> Run()
    {
        using var host = new GameHost(new HostOptions());
        Prepare(host);
        // The amount of each item equals its number, so item 5000 is held 5,000 times.
        var all = new SyncData
        {
            unit = [new(Scope, [.. Enumerable.Range(1, Units).Select(Unit)])],
            item = [new(Scope, [.. Enumerable.Range(1, Items).Select(static id => new ItemStack(ItemId(id), id))])],
        };
        // Units 7 and 1700 and items 100 to 119 are also in the big set with the same values, so
        // this touches entries that exist and adds none.
        var one = new SyncData
        {
            unit = [new(Scope, [Unit(7), Unit(1700)])],
            item = [new(Scope, [.. Enumerable.Range(100, 20).Select(static id => new ItemStack(ItemId(id), id))])],
        };

        yield return new($"applying {Units} units and {Items} items to a new player", 1000 * Fastest(() =>
        {
            // Each round has to start from an empty player, or else all but the first would only
            // update what is there. The id is the part of Scope after the @.
            UserData.Instance.Clear();
            UserData.Instance.SetMetaData(new UserMetaData("ABC"));
            cWalletManager.Instance.Init();
            Apply(all);
        }), "ms", Most: 7);
        yield return new("applying 2 units and 20 items", 1000 * Fastest(() => Apply(one), 200), "ms", Most: 0.02);
        yield return new($"making all {Units} units for a list", 1000 * Fastest(static () =>
        {
            foreach (var unit in UserData.Instance.GetAllPossUnitData())
                GameDataFactory.Instance.CreatePlayerData(unit, isRental: false);
        }), "ms", Most: 10);
    }

    static void Apply(SyncData changes)
    {
        var data = new ResponseDataBase();
        ChangeSet.Fill(data, changes);
        ChangeSet.Split(data);
        ChangeSet.Apply(data, new ResponseDataSynchronizer());
    }

    static void Prepare(GameHost host)
    {
        // The canvas manager also runs the loading routine below.
        var runner = new SceneObject("CanvasManager").Add<CanvasManager>();
        new SceneObject("GeneralResourceLoader").Add<GeneralResourceLoader>();
        new SceneObject("DataBaseManager").Add<DataBaseManager>();
        new SceneObject("SoundManager").Add<SoundManager>();
        new SceneObject("cWalletManager").Add<cWalletManager>();
        Store(host, MasterDataTables.DATA_FOLDER,
            (MasterDataTables.FILE_NAME_ITEM_TEMPLATE,
                new cItemTemplateTable
                {
                    table = [.. Enumerable.Range(1, Items)
                        .Select(static id => new cItemTemplate { item_id = ItemId(id) })]
                }),
            (MasterDataTables.FILE_NAME_WALLET_TEMPLATE, new cWalletTemplateTable()),
            (MasterDataTables.FILE_NAME_EQUIPMENT_FILE,
                new cEquipmentTable
                {
                    table = [.. Enumerable.Range(1, Equipment)
                        .Select(static id => new cEquipment { id = id, item_id = $"item.equip.{id}" })]
                }),
            (MasterDataTables.FILE_NAME_RARITY_TABLE,
                new RarityTable { table = [new() { id = 1, idName = "R", maxLevel = 80 }] }),
            (MasterDataTables.FILE_NAME_JOB_DATA_TABLE,
                new cJobDataTable
                {
                    table = [.. Enumerable.Range(1, 60)
                        .Select(static id => new cJobData { id = id, minLife = 100, maxLife = 900 })]
                }));
        // The class id stays within the 60 jobs above: card 59 gets class 60, card 60 gets class 1
        // and card 100 gets class 41.
        Store(host, MasterDataTables.DATA_FOLDER_CARD_UNIT,
        [
            .. Enumerable.Range(1, 100).Select(static id =>
                ($"{id}.asset", (DataAsset)new cUnitCard { id = id, rarityId = 1, classId = id % 60 + 1, life = 100 })),
        ]);
        // Without assets, Store still loads a bundle for the folder, an empty one.
        Store(host, MasterDataTables.DATA_FOLDER_CARD_BOM);
        Store(host, MasterDataTables.DATA_FOLDER_CARD_ENEMY);
        // The routine moves on as frames pass. The tables must be in the host's assets before it
        // starts, and it must have ended before the equipment is initialised from them.
        var load = runner.StartRoutine(DataBaseManager.Instance.Preload())!;
        while (load.IsRunning) host.Frame();
        EquipmentManager.Instance.Init();
    }

    /// <summary>
    /// Builds a bundle in memory and loads it at once. Its name comes from the folder, and each
    /// asset's path is that folder plus the name given, so names must match the file names of the
    /// master data.
    /// </summary>
    static void Store(GameHost host, string folder, params (string Name, DataAsset Data)[] assets)
    {
        string path = $"{MasterDataTables.MASTER_DATA_FOLDER}/{folder}";
        var writer = new BundleWriter(AssetPath.BundleOfFolder(path)!);
        foreach (var (name, data) in assets) writer.AddData($"{path}/{name}", data);
        host.Assets.Load(writer.ToArray());
    }

    static string ItemId(int id) => $"item.thing.{id}";

    /// <summary>
    /// Cards run from 1 to 100, as many as Prepare stores: unit 7 has card 8, unit 99 has card 100
    /// and unit 1700 has card 1. With 2,000 units, twenty share each card.
    /// </summary>
    static PlayerUnit Unit(int id) =>
        new(id, id % 100 + 1, 52_300, 34, 3, 1, 1, 1, 1, 0, new(11, 12, 0, 14), [], 0, new(10, 4, [3, 5]),
            new(7, 0, 0, 0), false, 1, 1_700_000_000, 1_700_000_500);
}
