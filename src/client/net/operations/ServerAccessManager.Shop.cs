/*
 * Sends the requests for gacha draws and their odds, for the shop, and for the counters of limited
 * things. Draw counts, shop purchases and the special favor state are one and the same query with
 * different range names: the public methods pass through GetLimitCounter or
 * GetLimitCounterByToken, and FillCounters stores the page. Sales periods are paged in the same
 * way through FillPeriods. In both cases the page's token is left in sequenceToken for the next
 * ByToken call. DrawGacha and OpenLootBox share a result type and collect their prizes with
 * AddRewards.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Draws, the shop, and how often something limited was used.</summary>
public sealed partial class ServerAccessManager
{
    /// <summary>
    /// GetShopSpecialFavorState sends this text unchanged as its range name, so a different value
    /// would ask for other counters.
    /// </summary>
    public const string LimitCounterKey_ShopSpecialFavor = ShopState.SpecialFavorRange;

    public Routine? GetGachaList(Action<GetGachaListResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetGachaListRequest(0), onSuccess, onError,
            static (result, data) => result.gachaIds = Needed(data.gacha_ids));

    public Routine? GetGachaProbabilities(string gachaId, bool useAltTable,
        Action<GetGachaProbabilitiesResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetGachaProbabilitiesRequest(gachaId, true, useAltTable), onSuccess, onError,
            static (result, data) =>
        {
            // The key is the prize's number, which must be unique within the reply, because
            // ToDictionary throws on a duplicate.
            result.probabilities = Needed(data.prizes).ToDictionary(static prize => prize.no, static prize => prize.p);
            // The key is the part of rid after the last dot: "a.b.c" gives "c", and a rid without
            // a dot is used whole. Two entries with the same last part would make ToDictionary
            // throw. A missing array gives an empty dictionary.
            result.rarityProbabilities = (data.rarities ?? [])
                .ToDictionary(static rarity => (rarity.rid ?? "").Split('.')[^1], static rarity => rarity.p);
        });

    /// <summary>
    /// Only the main prizes go through Needed. The two kinds of extra prizes are handed to
    /// AddRewards as they came, which may be null.
    /// </summary>
    public Routine? DrawGacha(string gachaId, int count, Action<DrawGachaResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoDrawGachaRequest(gachaId, count), onSuccess, onError, static (result, data) =>
            result.AddRewards(Needed(data.main_prizes), data.extra_prizes, data.rnd_extra_prizes));

    /// <param name="messageNo">The number of the present that contains the box, or 0.</param>
    public Routine? OpenLootBox(OpenLootBoxRequest.EnumSource source, string lootBoxGachaId, int messageNo,
        Action<DrawGachaResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoOpenLootBoxRequest(source.ToString(), lootBoxGachaId, messageNo), onSuccess, onError,
            static (result, data) =>
                result.AddRewards(Needed(data.main_prizes), data.extra_prizes, data.rnd_extra_prizes));

    /// <summary>Asks how often the player has drawn. Without names it covers all banners.</summary>
    public Routine? GetGachaState(IEnumerable<string>? rangeNames, int pageSize, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        GetLimitCounter(rangeNames ?? ["gacha"], pageSize, onSuccess, onError);

    /// <summary>
    /// The range names are not sent again, so the token alone decides which counters follow. It
    /// must come from a page of GetGachaState, as the shared helper cannot tell the three kinds of
    /// counters apart.
    /// </summary>
    public Routine? GetGachaStateByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        GetLimitCounterByToken(sequenceToken, onSuccess, onError);

    public Routine? GetShopPurchasedCount(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        GetLimitCounter(["shop"], PageSize, onSuccess, onError);

    public Routine? GetShopPurchasedCountByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        GetLimitCounterByToken(sequenceToken, onSuccess, onError);

    public Routine? GetShopSpecialFavorState(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        GetLimitCounter([LimitCounterKey_ShopSpecialFavor], PageSize, onSuccess, onError);

    public Routine? GetShopSpecialFavorStateByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        GetLimitCounterByToken(sequenceToken, onSuccess, onError);

    /// <summary>
    /// Uses the fixed range "sales" and the shared PageSize. The result is in periods, not in
    /// limitCounters.
    /// </summary>
    public Routine? GetShopPeriod(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetPeriodInfoListSeqStartRequest(["sales"], PageSize), onSuccess, onError,
            static (result, data) => FillPeriods(result, data.items, data.sequence_token));

    public Routine? GetShopPeriodByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetPeriodInfoListSeqContinueRequest(sequenceToken), onSuccess, onError, static (result, data) =>
            FillPeriods(result, data.items, data.sequence_token));

    public Routine? GetShopSpecialFavors(Action<GetSpecialFavorListResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetSpecialFavorListRequest(0), onSuccess, onError,
            static (result, data) => result.specialFavors = Needed(data.record_list));

    /// <summary>
    /// No filler is passed, so nothing is copied from the reply here. The counts of purchases come
    /// from GetShopPurchasedCount.
    /// </summary>
    public Routine? ExchangeShopItem(int shopItemId, int count, Action<ExchangeShopItemResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoExchangeShopItemRequest(shopItemId, count), onSuccess, onError);

    public Routine? ExchangeAwakePoint(int shopId, int instanceId, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoExchangeUnitAwakingPtRequest(shopId, instanceId), onSuccess, onError);

    /// <summary>
    /// The names are copied into an array before the request is built. An empty sequence is sent as
    /// an empty array, since only a null passed to GetGachaState is replaced by "gacha".
    /// </summary>
    Routine? GetLimitCounter(
        IEnumerable<string> rangeNames, int pageSize, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetLimitCounterListSeqStartRequest([.. rangeNames], pageSize), onSuccess, onError,
            static (result, data) => FillCounters(result, data.items, data.sequence_token));

    Routine? GetLimitCounterByToken(
        string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetLimitCounterListSeqContinueRequest(sequenceToken), onSuccess, onError,
            static (result, data) => FillCounters(result, data.items, data.sequence_token));

    /// <summary>
    /// Serves all three kinds of counters, so gachaState is also set for shop purchases and special
    /// favors. It is worked out from limitCounters, which therefore has to be filled first.
    /// </summary>
    static void FillCounters(ResponseDataBase result, LimitCounter[]? items, string? sequenceToken)
    {
        result.limitCounters = [.. Needed(items)];
        result.gachaState = result.limitCounters.ToGachaState();
        result.sequenceToken = sequenceToken;
    }

    static void FillPeriods(ResponseDataBase result, PeriodInfo[]? items, string? sequenceToken)
    {
        result.periods = [.. Needed(items)];
        result.sequenceToken = sequenceToken;
    }
}
