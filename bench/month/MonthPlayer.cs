using kvo.app.workshop;
using kvo.client.net;
using kvo.client.player;

namespace kvo.bench.month;

/// <summary>
/// A player who plays every day and uses everything that is offered: collects rewards, draws, buys useful things,
/// raises the team (<c>.Growth.cs</c>), fights as long as there is stamina (<c>.Quests.cs</c>) and reads unlocked
/// stories (<c>.Stories.cs</c>).
/// </summary>
sealed partial class MonthPlayer(PlayedGame game, Habits habits)
{
    const int TenDrawsCost = 500, FriendDrawCost = 200;

    /// <summary>
    /// The gold that isn't spent in the shop, because the second class change costs up to that much.
    /// </summary>
    const long KeptGold = 65_000;

    /// <summary>Draws that cost no stones, with their prices.</summary>
    static readonly (string Draw, string Category, string Name, int Price)[] OtherDraws =
    [
        ("gacha.ticket_normal", "ticket", "gacha_normal", 1), ("gacha.ticket_sr", "ticket", "gacha_sr", 1),
        ("gacha.friend", "point", "friend_pt", FriendDrawCost),
    ];

    public DayLog Log { get; private set; } = new(0);

    static UserData User => UserData.Instance;

    public void BeginDay(int day)
    {
        Log = new DayLog(day);
        m_wonToday.Clear();
        Draw("gacha.normal_free", 1);
        Spend();
    }

    public void EndDay()
    {
        Spend();
        Meet();
        Log.Rank = User.Level;
        Log.TeamLevel = TeamLevel;
        Log.Tickets = cWalletManager.Instance.GetValue("ticket", "gacha_normal")
            + cWalletManager.Instance.GetValue("ticket", "gacha_sr");
        Log.StaminaLeft = User.Stamina;
        Log.GoldLeft = DayLog.Held("gold");
        Log.StonesLeft = DayLog.Held("stone");
    }

    void Spend()
    {
        Collect();
        Read();
        Draw();
        Buy();
    }

    /// <summary>Sends a request, and waits for its reply and for everything that follows from it.</summary>
    void Ask(Action request) => Log.Watch(() =>
    {
        request();
        game.Driver.Frames(1);
        game.Driver.WaitUntil(static () => !ServerAccessManager.Instance.IsConnecting, "the server answers");
    });

    void Collect()
    {
        foreach (int category in MissionDataBase.Instance.GetArray().Select(static mission => mission.category)
            .Distinct())
            Ask(() => ServerAccessManager.Instance.GetMissions(category,
                static reply => User.MissionState.UpdateMissionStates(reply.missionState!), null));
        int[] achieved = [.. User.MissionState.MissionStates.Where(static one => one.IsAchieved)
            .Select(static one => one.MissionId)];
        foreach (int[] some in achieved.Chunk(20))
            Ask(() => ServerAccessManager.Instance.ReceiveMissionRewards(some, null, null));

        int[] presents = [];
        Ask(() => ServerAccessManager.Instance.GetPresents("main", pageSize: 20, order: 1,
            reply => presents = [.. reply.items.Select(static item => item.no)], null));
        if (presents.Length > 0) Ask(() => ServerAccessManager.Instance.OpenPresents("main", presents, null, null));
    }

    void Draw()
    {
        foreach (var (draw, category, name, price) in OtherDraws)
        {
            while (cWalletManager.Instance.GetValue(category, name) >= price) Draw(draw, 1);
        }
        while (DayLog.Held("stone") >= TenDrawsCost) Draw("gacha.normal_10", 10);
    }

    void Draw(string name, int units)
    {
        Ask(() => ServerAccessManager.Instance.DrawGacha(name, 1, null, null));
        Log.Draws += units;
    }

    /// <summary>
    /// Buys everything that doesn't cost stones: first what the team's equipment is made of, then the most expensive.
    /// Stones are kept for draws.
    /// </summary>
    void Buy()
    {
        var wanted = MissingMaterials();
        foreach (var goods in ShopDataBase.Instance.GetShopData()
            .OrderByDescending(goods => wanted.Contains(goods.iconWalletName))
            .ThenByDescending(static goods => goods.price))
        {
            if (goods.price_name is "stone" or "paid_coin" || goods.IsAwakePoint || !goods.IsInTerm
                || goods.iconWalletCategory == cWalletManager.WalletName_LootBox
                || goods.GetPriceItem() is not { } price)
                continue;

            long kept = goods.price_name == cWalletManager.WalletName_Gold ? KeptGold : 0;
            long count = Math.Min(goods.CanPurchaseNum(price.GetPossNum() - kept, goods.price),
                goods.GetPriceRewardMaxValueLimit().Values.DefaultIfEmpty(1).Min());
            if (count > 0) Ask(() => ServerAccessManager.Instance.ExchangeShopItem(goods.id, (int)count, null, null));
        }
    }
}
