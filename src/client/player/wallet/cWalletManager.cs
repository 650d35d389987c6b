/*
 * Keeps the player's wallets and items in two ordered stores keyed by resource id, and builds
 * their entries from template tables. Init has to come before the updates from replies, which
 * return without storing anything while their table is null. Wallet changes are stored first and
 * then published together through one subject; item changes are stored without a notice. The
 * queries read the stores directly, either by rid or by a category and name that WalletRid turns
 * into one.
 */
using ServerData;

namespace kvo.client.player;

/// <summary>
/// Everything of which the player has a number: currencies, tickets and potions ("wallets"), and items.
/// </summary>
public sealed partial class cWalletManager : SceneSingleton<cWalletManager>
{
    /// <summary>
    /// Negative in its hours, minutes and seconds alike. An entry that has run out also gives a
    /// negative time, so the sign alone doesn't tell the two apart.
    /// </summary>
    static readonly TimeSpan NotHeld = -new TimeSpan(1, 1, 1);

    /// <summary>The entries by resource id. The last changed one is at the end.</summary>
    readonly OrderedDictionary<string, cWalletData> m_wallets = [];
    /// <summary>
    /// A known item keeps its place here when its count changes, unlike a wallet in
    /// UpdateWalletData.
    /// </summary>
    readonly OrderedDictionary<string, cItemData> m_items = [];
    /// <summary>
    /// A subject replays nothing, so a late subscriber hears only of later changes and has to read
    /// the current state itself.
    /// </summary>
    readonly Subject<IReadOnlyList<cWalletData>> m_walletDataSubject = new();
    cWalletTemplateTable? m_WalletTemplateTable;
    cItemTemplateTable? m_ItemTemplateTable;
    /// <summary>
    /// Both lookups are empty until Init, so until then no entry can be created from a template.
    /// </summary>
    Dictionary<string, cWalletTemplate> m_templates = [];
    Dictionary<string, cItemTemplate> m_itemTemplates = [];

    public cWalletTemplateTable? Template => m_WalletTemplateTable;

    public void Init()
    {
        m_wallets.Clear();
        m_items.Clear();
        m_WalletTemplateTable =
            DataBaseManager.Instance.LoadFromCache<cWalletTemplateTable>(MasterDataTables.FILE_NAME_WALLET_TEMPLATE);
        m_ItemTemplateTable =
            DataBaseManager.Instance.LoadFromCache<cItemTemplateTable>(MasterDataTables.FILE_NAME_ITEM_TEMPLATE);
        m_templates = ById(m_WalletTemplateTable?.table, static row => row.GetRid());
        m_itemTemplates = ById(m_ItemTemplateTable?.table, static row => row.item_id);
        // The empty list names no entry but still calls the subscribers once the stores are
        // cleared, so callbacks must cope with a list of length zero.
        if (m_WalletTemplateTable != null) m_walletDataSubject.OnNext([]);
    }

    /// <summary>Calls back with all changed entries, until the component is removed.</summary>
    public void SubScribe(Action<IReadOnlyList<cWalletData>> callback, Component? component)
    {
        // Without a component nothing is subscribed, as nothing would end the subscription.
        if (component != null) m_walletDataSubject.Subscribe(callback).AddTo(component);
    }

    // Changes from replies

    public void UpdateWalletData(IEnumerable<PlayerWallet> wallets)
    {
        if (m_WalletTemplateTable == null) return;

        // Copied into an array because the loop runs over it while AddProxy searches the whole of
        // it for each entry.
        PlayerWallet[] list = [.. wallets.Where(static wallet => wallet.rid.Length > 0)];
        var changed = new List<cWalletData>();
        foreach (var wallet in list)
        {
            // Removing before adding moves the entry to the end: with A, B, C held, a change of A
            // gives B, C, A.
            m_wallets.Remove(wallet.rid);
            // For a rid without a template, the old entry stays removed and isn't reported.
            if (TryCreateWallet(wallet.rid, wallet.count) is not { } entry) continue;

            m_wallets.Add(wallet.rid, entry);
            changed.Add(entry);
            AddProxy(entry, list, changed);
        }
        // Published once after the loop, so subscribers find the whole reply in the store.
        m_walletDataSubject.OnNext(changed);
    }

    public void UpdateItemData(IEnumerable<PlayerItem> items)
    {
        if (m_ItemTemplateTable == null) return;

        foreach (var item in items)
        {
            if (item.rid.Length == 0) continue;

            // The held object itself is changed, so whoever keeps a reference to it sees the new
            // count. An unknown rid is logged, and the loop goes on with the next item.
            if (m_items.TryGetValue(item.rid, out var held)) held.Value = item.count;
            else if (m_itemTemplates.TryGetValue(item.rid, out var template))
                m_items.Add(item.rid, new cItemData(template, item.count));
            else Log.Error($"Item Data is not found. rid = {item.rid}");
        }
    }

    public void UpdateWallet(params cWalletData[] entries)
    {
        // Stores the given objects themselves. The indexer replaces a known rid in place, and no
        // proxy is added.
        foreach (var entry in entries) m_wallets[entry.Rid] = entry;
        m_walletDataSubject.OnNext(entries);
    }

    // Entries that the player may not have

    public cWalletData? TryCreateWallet(string rid, long value) =>
        GetWalletTemplate(rid) is { } template ? new cWalletData(template, value) : null;
    /// <summary>
    /// The new entry isn't put into the store. Null means that no template has this rid.
    /// </summary>
    public cWalletData? CreateWallet(string category, string name, long value) =>
        TryCreateWallet(WalletRid(category, name), value);
    public cItemData? CreateItem(string id, long value) =>
        m_itemTemplates.GetValueOrDefault(id) is { } template ? new cItemData(template, value) : null;

    public cWalletTemplate? GetWalletTemplate(string rid) => m_templates.GetValueOrDefault(rid);
    public cWalletTemplate? GetWalletTemplate(string category, string name) =>
        GetWalletTemplate(WalletRid(category, name));
    /// <summary>
    /// Without a template there is no cap, hence the largest long.
    /// </summary>
    public long GetMaxValueByTemplate(string rid) => GetWalletTemplate(rid)?.val_cap ?? long.MaxValue;
    public long GetMaxValueByTemplate(string category, string name) => GetMaxValueByTemplate(WalletRid(category, name));

    // Counts

    /// <summary>How much of something can be spent now. Free and paid stones are counted together.</summary>
    public long GetValue(string category, string name, bool ignoreExpireAt = false)
    {
        long sum = 0;
        foreach (string origin in GetOriginWalletName(name))
            if (Find(category, origin) is { } wallet && (ignoreExpireAt || wallet.Expire > ClientTime.Now))
                sum += wallet.Value;
        return sum;
    }

    /// <summary>
    /// What a price leaves of each currency behind its name. Free stones are spent first, and paid ones only for the
    /// rest.
    /// </summary>
    public IEnumerable<(string Name, long Held, long Left)> SplitPrice(string category, string name, long price)
    {
        // For a price of 150 with 100 free and 200 paid, this yields (100 held, 0 left), lowers
        // the price to 50, then yields (200 held, 150 left). If the price exceeds everything held,
        // each Left is 0 and the missing rest isn't reported. The counts are read only as the
        // caller enumerates.
        foreach (string origin in GetOriginWalletName(name))
        {
            long held = GetValue(category, origin), left = Math.Max(held - price, 0);
            price -= held - left;
            yield return (origin, held, left);
        }
    }

    /// <summary>
    /// Looks only among the items; the rid of a wallet gives 0 here and needs
    /// GetPossessCountByResourceId.
    /// </summary>
    public long GetValue(string rid) => m_items.GetValueOrDefault(rid)?.Value ?? 0;
    public long GetMaxValue(string rid) => m_items.GetValueOrDefault(rid)?.MaxValue ?? 0;

    public long GetMaxValue(string category, string name)
    {
        long max = long.MaxValue;
        foreach (string origin in GetOriginWalletName(name))
            if (Find(category, origin) is { } wallet) max = wallet.MaxValue;
        return max;
    }

    /// <summary>
    /// Counts just the entry with this exact name, without adding up origins or looking at its
    /// expiry.
    /// </summary>
    public long GetPossessCount(string category, string name) => Find(category, name)?.Value ?? 0;
    public long GetPossessCountByResourceId(string resourceId) => m_wallets.GetValueOrDefault(resourceId)?.Value ?? 0;

    // Lists

    public Dictionary<string, cWalletData> GetPossessDataList(string category) =>
        m_wallets.Values.Where(wallet => wallet.Category == category).ToDictionary(static wallet => wallet.Name);

    /// <summary>
    /// Includes entries with a count of 0, whereas GetCategoryPossessKeys wants at least 1.
    /// </summary>
    public string[] GetPossessKeys(string category) => [.. GetPossessDataList(category).Keys];
    public string[] GetCategoryPossessKeys(string walletCategory) =>
    [
        .. m_wallets.Values.Where(wallet => wallet.Category == walletCategory && wallet.Value >= 1)
            .Select(static wallet => wallet.Name),
    ];
    /// <summary>
    /// Comes from the template table, so it also names wallets that the player doesn't hold.
    /// </summary>
    public string[] GetWalletNames(string walletCategory) =>
    [
        .. (m_WalletTemplateTable?.table ?? []).Where(row => row.category == walletCategory)
            .Select(static row => row.name),
    ];
    /// <summary>
    /// A live view of the store, so it must not be updated during the enumeration.
    /// </summary>
    public IEnumerable<cWalletData> Wallets => m_wallets.Values;
    public IEnumerable<cItemData> Items => m_items.Values;

    /// <summary>How long an entry can still be used; negative if the player has none.</summary>
    public TimeSpan GetRemainTime(string category, string key) =>
        Find(category, key) is not { } wallet
            ? NotHeld : wallet.Expire is { } end ? end - ClientTime.Now : TimeSpan.MaxValue;

    public Dictionary<string, (int Count, int Cap)> GetWalletNumDictionary()
    {
        var numbers = new Dictionary<string, (int, int)>();
        // Longs beyond the range of int wrap round without an exception: 3,000,000,000 becomes
        // -1,294,967,296.
        foreach (var (rid, wallet) in m_wallets)
            numbers[rid] = (unchecked((int)wallet.Value), unchecked((int)wallet.MaxValue));
        foreach (var (rid, item) in m_items) numbers[rid] = (unchecked((int)item.Value), unchecked((int)item.MaxValue));
        foreach (var (rid, equipment) in EquipmentManager.Instance.GetEquipmentDictionary()) numbers[rid] = equipment;
        return numbers;
    }

    public List<string> GetMaxNumRidList() =>
    [
        .. m_wallets.Where(static entry => entry.Value.Value == entry.Value.MaxValue).Select(static entry => entry.Key),
        .. m_items.Where(static entry => entry.Value.Value == entry.Value.MaxValue).Select(static entry => entry.Key),
        .. EquipmentManager.Instance.GetMaxCountList(),
    ];

    cWalletData? Find(string category, string name) => m_wallets.GetValueOrDefault(WalletRid(category, name));

    /// <summary>
    /// When one kind of stone changes, reports the sum of both kinds as well, for those who follow the stones.
    /// </summary>
    void AddProxy(cWalletData entry, PlayerWallet[] incoming, List<cWalletData> changed)
    {
        string proxyName = GetProxyWalletName(entry.Name);
        // The proxy goes only into the list of changes, not into the store. It is left out when
        // the reply brings an entry with its rid, which then speaks for itself.
        if (proxyName != entry.Name && CreateWallet(entry.Category, proxyName, 0) is { } proxy
            && !Array.Exists(incoming, wallet => wallet.rid == proxy.Rid))
            changed.Add(proxy);
    }

    static Dictionary<string, T> ById<T>(T[]? rows, Func<T, string> id)
    {
        var byId = new Dictionary<string, T>();
        // The first row with an id wins; a duplicate is passed over instead of throwing. A missing
        // table gives an empty lookup.
        foreach (var row in rows ?? []) byId.TryAdd(id(row), row);
        return byId;
    }
}
