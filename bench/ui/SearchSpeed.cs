/*
 * Finds the slowest combination of filter and sort key for a list of units. Prepare loads the
 * game's real tables into a host and initialises the managers, which the units and the search
 * options need. Run then goes through each filter group, and all groups at once, with each sort
 * key, and reports only the worst time.
 */
using Filter;
using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.content.builder;
using kvo.content.tables;
using kvo.engine.bundles;
using ServerData;

namespace kvo.bench.ui;

/// <summary>The sorting and filtering of the game's lists, for a player with 500 units.</summary>
sealed class SearchSpeed : Measurement
{
    const int Units = 500;

    public override IEnumerable<Result> Run()
    {
        using var host = new GameHost(new HostOptions());
        Prepare(host);
        var cards = GameDataFactory.Instance.UnitCards.ToList();
        // Cards are used in turn and start over when there are fewer than 500; the second number
        // counts from 1.
        cIconKeysDataUnit[] units = [.. Enumerable.Range(0, Units)
            .Select(i => new cIconKeysDataUnit(eIconType.UnitList, Unit(cards[i % cards.Count].id), i + 1))];
        var context = SearchContextFactory.CreateUnitSearchContext();
        context.LoadOptions();
        double slowest = 0;
        // The null added at the end stands for all groups together.
        foreach (var category in context.FilterOption!.Items.Select(static item => (eFilterCategory?)item.Category)
            .Distinct().Append(null))
            foreach (var key in context.SortOption!.Items)
            {
                // The conditions of one group are switched on together, and at last those of all groups.
                foreach (var item in context.FilterOption.Items)
                    item.Enabled = category == null || item.Category == category;
                // Clears the key of the last turn, so that just this key and its own sub-keys
                // decide the order.
                context.SortOption.DisableItemsIf(static _ => true);
                key.Enabled = true;
                foreach (var sub in key.SortType.GetSubSortTypes())
                    context.SortOption.UpdateItem(sub.ToString(), true, 1);
                // The list makes the search run to its end even if it yields its results one by
                // one. The fastest of the rounds counts for a combination, and the slowest
                // combination is kept.
                slowest = Math.Max(slowest,
                    Fastest(() => _ = context.SearchEngine.Search(units, context).ToList(), rounds: 5));
            }
        yield return new Result($"the slowest search among {Units} units", slowest * 1000, "ms", Most: 1.5);
    }

    /// <summary>
    /// Only the card is set; everything else about the unit keeps its default.
    /// </summary>
    static PlayerData Unit(int cardId) =>
        GameDataFactory.Instance.CreatePlayerData(new UnitBasisData(new PlayerUnit { cardId = cardId }),
            isRental: false)!;

    static void Prepare(GameHost host)
    {
        var assets = GameTables.Build(BuildFolders.UsualContent);
        // One bundle is built for each bundle name found in the paths of the master data, because
        // the assets of a bundle have to be written together.
        var bundles = assets
            .Where(static asset => asset.Path.StartsWith(MasterDataTables.MASTER_DATA_FOLDER, StringComparison.Ordinal))
            .GroupBy(static asset => AssetPath.Split(asset.Path)!.Value.Bundle);
        foreach (var bundle in bundles) host.Assets.Load(Bundle(bundle.Key, bundle));
        // The search data is handed over as built-in assets, picked by type and not by path.
        host.Assets.UseBuiltIn(Bundle("built-in", assets.Where(static asset => asset.Data is oSearchData)));
        var runner = new SceneObject("CanvasManager").Add<CanvasManager>();
        new SceneObject("GeneralResourceLoader").Add<GeneralResourceLoader>();
        new SceneObject("DataBaseManager").Add<DataBaseManager>();
        new SceneObject("SoundManager").Add<SoundManager>();
        // Frames drive the loading routine to its end; only then can the factory be initialised
        // from the tables.
        var load = runner.StartRoutine(DataBaseManager.Instance.Preload())!;
        while (load.IsRunning) host.Frame();
        GameDataFactory.Instance.Init();
    }

    static byte[] Bundle(string name, IEnumerable<GameAsset> assets)
    {
        var writer = new BundleWriter(name);
        foreach (var (path, data) in assets) writer.AddData(path, data);
        return writer.ToArray();
    }
}
