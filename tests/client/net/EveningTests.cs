/*
 * Plays the client against a server that uses the tables of RealContent, and compares what the two
 * sides believe. The constructor prepares the client's databases, gives the player some goods on
 * the server and then loads the player's state, in that order, so that a test starts with a client
 * that knows of the gifts. Requests go through Ask, which runs the game until the reply comes,
 * while Arrange reads or changes the server's world directly. The last test renders the offers of
 * both sides as lines of text and expects equal lists.
 */
using kvo.api;
using kvo.client.tests.player;
using kvo.engine.routines;
using kvo.server.data;
using kvo.server.gacha;
using kvo.server.quests;
using kvo.server.rules;
using kvo.server.shop;
using ServerData;

namespace kvo.client.tests.net;

/// <summary>A player of the real game with its real server. The client has to understand every reply.</summary>
public sealed class EveningTests : ServerTest
{
    static UserData Player => UserData.Instance;

    protected override IMasterData MasterData => RealContent.OfServer;

    /// <summary>
    /// The base constructor reads this before the constructor below has run, so it has to rest on
    /// static data. The message table is left out because NetTest adds its own, whose short texts
    /// the tests recognise in dialogs.
    /// </summary>
    protected override (string, DataAsset)[] Tables =>
    [
        .. RealContent.Assets.Where(
            static asset => asset.Path.StartsWith(MasterDataTables.DATA_FOLDER + "/", StringComparison.Ordinal))
            .Select(static asset => (Path.GetFileName(asset.Path), asset.Data))
            .Where(static table => table.Item1 != MasterDataTables.FILE_NAME_MESSAGE_DATA),
    ];

    public EveningTests()
    {
        AbilityDataBase.Instance.Init();
        EquipmentManager.Instance.Init();
        QuestDataBase.Instance.Init();
        cWalletManager.Instance.Init();
        Player.Init();
        // Has to come before the requests below, which bring the new counts to the client. The
        // three firefly_s and the equipment 101 are what the test of units feeds and puts on.
        Arrange(static call =>
        {
            foreach (var (rid, count) in new[] { ("wallet.point.free_coin", 550), ("wallet.unit_exp.firefly_s", 3),
                ("item.equip.101", 1) })
                call.Delivery.Give(rid, count);
        });
        Ask<ResponseDataBase>(done => Door.GetPlayer(done, null));
        Ask<GetQuestsResponseData>(done => Door.GetQuests(0, 0, 100, done, null));
        Ask<GetUnitsResponseData>(done => Door.GetUnits(done, null));
        Ask<GetWalletsResponseData>(done => Door.GetWallets(done, null));
        Ask<ResponseDataBase>(done => Door.GetItems(done, null));
    }

    [Fact]
    public void Winning_a_quest_gives_its_rewards()
    {
        int id = QuestDataBase.Instance.GetAllUnlockedQuests().Last(static quest => !quest.IsClear).Id;
        var run = Ask<StartQuestResponseData>(done => Door.StartQuest(id, 1, null, done, null));
        var result = Ask<FinishQuestResponseData>(done => Door.FinishQuest(run.txid, "COMPLETE", 3, 0, [], done, null));

        var quest = QuestDataBase.Instance.GetDataFromId(id);
        Assert.Equal((1, 3, quest.PlayerExp, quest.Gold), (quest.ClearCount, quest.Rank, result.rank_exp, result.gold));
        Assert.All(quest.GetBeginningRewards(), reward => Assert.Contains(result.initial_rewards!, reward.IsSame));

        Ask<SkipQuestResponseData>(done => Door.SkipQuest(id, 1, 1, done, null));
        Assert.Equal(2, QuestDataBase.Instance.GetDataFromId(id).ClearCount);
    }

    [Fact]
    public void Units_can_be_drawn_raised_and_dressed()
    {
        var drawn = Ask<DrawGachaResponseData>(done => Door.DrawGacha("gacha.lantern_10", 1, done, null));
        Assert.Equal(10, drawn.mainPrizes.Count);
        // The card's id is the second part of the prize's rid. Looking it up in Player shows that
        // the reply has changed the client's state and was not merely parsed.
        Assert.All(drawn.mainPrizes,
            static prize => Assert.NotNull(Player.GetPossUnitFromCardId(int.Parse(prize.rid.Split('.')[1]))));

        int unit = Player.GetAllUnitInvIds().First();
        var food = (cIconKeysDataWallet)cWalletManager.Instance.CreateIconData("wallet.unit_exp.firefly_s")!;
        // Both numbers are taken before the request, because the same lookups give the new values
        // afterwards. Three pieces have to add three times exp_point and lower the stock by 3.
        long before = Player.GetPossUnitFromInvId(unit)!.LevelExp, held = food.GetPossNum();
        Ask<ReinforceUnitResponseData>(done => Door.ReinforceUnit(unit, [new(food, 3)], done, null));
        Assert.Equal(before + 3 * food.WalletData.Data.exp_point, Player.GetPossUnitFromInvId(unit)!.LevelExp);
        Assert.Equal(held - 3, food.GetPossNum());

        Ask<ResponseDataBase>(done => Door.SetEquipment(unit, 0, 101, done, null));
        Assert.True(Player.GetPossUnitFromInvId(unit)!.IsEquippedSlot(0));
    }

    [Fact]
    public void Other_players_can_be_found_and_followed()
    {
        Ask<ResponseDataBase>(done => Door.GetRecommendedFriends(done, null));
        var other = Player.FriendState.RecommendedFriends.First();
        Ask<ResponseDataBase>(done => Door.FollowFriend(other.UserCode, done, null));
        Assert.True(Player.FriendState.FindFriend(other.UserCode)!.IsFollowedByMe);
        Assert.Equal(other.Nickname,
            Ask<FriendSearchResponseData>(done => Door.SearchFriend(other.UserCode, done, null)).friend!.Nickname);
    }

    /// <summary>
    /// Both are asked shortly before and after the turn of days, weeks and months: for a new player, and for one who
    /// has won each quest, bought each of the goods and made each draw so many times.
    /// </summary>
    [Theory, InlineData(0), InlineData(1), InlineData(4)]
    public void The_client_offers_what_the_server_accepts(int times)
    {
        EventDataBase.Instance.Init();
        TermDataBase.Instance.Init();
        ShopDataBase.Instance.Init();
        Run(GachaDataBase.Instance.LoadGachaData());
        if (times > 0) Arrange(call => DoEverything(call, times));
        Ask<ResponseDataBase>(done => Door.GetShopPeriod(done, null));

        // The dates ascend, so from the second moment on the clock moves forward. For 2024-01-15
        // the moments are 04:59:50 and 05:00:10; five dates make ten comparisons for each value of
        // times.
        foreach (string turn in (string[])["2024-01-13", "2024-01-14", "2024-01-15", "2024-02-01", "2024-07-16"])
            foreach (int seconds in (int[])[-10, 10])
            {
                var moment = GameCalendar.Parse($"{turn} 05:00:00")!.Value.AddSeconds(seconds);
                Host.Skip(moment - ClientTime.Now);
                // Compares line by line, so both methods have to yield quests, goods and draws in
                // the same order and wording.
                Arrange(call => Assert.Equal(AnswersOfServer(call), AnswersOfClient(call.Data)));
            }
    }

    static void DoEverything(Call call, int times)
    {
        // This is just the rank that the last quests need.
        call.Rank.Gain(call.Data.PlayerExperience.Table[(uint)call.Data.Quests.table.Max(row => row.needRank)]);
        foreach (var quest in call.Data.Quests.table)
        {
            var record = call.Quests.RecordOf(quest);
            (record.tries, record.wins, record.record_rating) = (times, times, cQuestData.MostStars);
        }
        foreach (var goods in call.Data.Shop.table)
            call.Player.Limits.Put(new LimitCounter($"shop.{goods.id}", times, call.Now));
        foreach (var offer in Offer.All(call)) offer.CountDraws(times);
    }

    static IEnumerable<string> AnswersOfServer(Call call)
    {
        foreach (var row in call.Data.Quests.table)
        {
            var gate = new QuestGate(call, row);
            yield return $"{call.GameTime:d} quest {row.id}: {IsOpen(gate)}, costs {gate.Cost.val}";
        }
        foreach (var row in call.Data.Shop.table)
        {
            var goods = new Goods(call, row);
            yield return $"{call.GameTime:d} goods {row.id}: {goods.IsOnSale}, {goods.Left} left";
        }
        foreach (var offer in Offer.All(call))
            yield return $"{call.GameTime:d} {offer.Row.id}: {offer.IsOpen}, {offer.DrawsLeft > 0}, "
                + $"costs {offer.Cost} {offer.CostRid}";

        // Check reports a closed quest by throwing Refusal. Another kind of exception isn't
        // caught, so an unexpected error ends the test instead of counting as closed.
        static bool IsOpen(QuestGate gate)
        {
            try
            {
                gate.Check();
                return true;
            }
            catch (Refusal)
            {
                return false;
            }
        }
    }

    /// <summary>
    /// Asks the client about the same rows in the format of AnswersOfServer; a change to one text
    /// needs the same change in the other. The tables tell which quests and draws to look up, and
    /// the client's own databases give the answers.
    /// </summary>
    static IEnumerable<string> AnswersOfClient(GameData tables)
    {
        foreach (var quest in tables.Quests.table.Select(static row => QuestDataBase.Instance.GetDataFromId(row.id)))
        {
            bool isOpen = quest.IsUnlocked && quest.IsWithinPlayableTerm && QuestCondition.Missing(quest) == null;
            yield return $"{ClientTime.Now:d} quest {quest.Id}: {isOpen}, costs {quest.mana}";
        }
        foreach (var goods in ShopDataBase.Instance.GetShopData())
        {
            bool isOnSale = goods.IsInTerm && Player.ShopState.IsInPeriod(goods.id, !goods.IsSalesPeriodData);
            yield return $"{ClientTime.Now:d} goods {goods.id}: {isOnSale}, {goods.BuyRemainingNumber} left";
        }
        // The server names the currency by one rid, the client by type and name: type point and
        // name free_coin make wallet.point.free_coin, which has to equal CostRid.
        foreach (var draw in tables.Banners.Enclosures.SelectMany(static banner => banner.Enclosure)
            .Select(static row => GachaDataBase.Instance.GetEnclosure(row.id)!))
            yield return $"{ClientTime.Now:d} {draw.id}: {draw.IsInTerm}, {Player.GachaState.CanDraw(draw.id)}, "
                + $"costs {draw.CostNum} wallet.{draw.CostType}.{draw.CostName}";
    }

    /// <summary>
    /// Finds the player by the token that the client holds at present, so somebody has to be logged
    /// in.
    /// </summary>
    void Arrange(Action<Call> change) => Server.World.Arrange(
        Server.World.FindSession(Configuration.ApiKeyExtra["x-qz-token"])!.Player, change);

    /// <summary>
    /// Sends a request and runs the game until it is answered. A dialog ends the waiting too, and
    /// the assertion then shows its text, so a refused request fails with its reason. That is why
    /// the callers pass null for the failure callback.
    /// </summary>
    TReply Ask<TReply>(Func<Action<TReply>, Routine?> operation) where TReply : ResponseDataBase
    {
        TReply? reply = null;
        operation(answer => reply = answer);
        Until(() => reply != null || Dialog != "");
        Assert.Equal("", Dialog);
        return reply!;
    }
}
