using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Draws, shop, and how often something limited was used.</summary>
public sealed partial class ServerAccessManager
{
    public const string LimitCounterKey_ShopSpecialFavor = "shop_sp_favor";

    public Routine? GetGachaList(Action<GetGachaListResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetGachaListRequest(0), static (GetGachaListResponseData result, GetGachaListResponse200Data data) => result.gachaIds = data.gacha_ids, onSuccess, onError);

    public Routine? GetGachaProbabilities(string gachaId, bool useAltTable, Action<GetGachaProbabilitiesResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetGachaProbabilitiesRequest(gachaId, true, useAltTable), static (GetGachaProbabilitiesResponseData result, GetGachaProbabilitiesResponse200Data data) =>
        {
            result.probabilities = Needed(data.prizes).ToDictionary(static prize => prize.no, static prize => prize.p ?? "");
            result.rarityProbabilities = (data.rarities ?? []).ToDictionary(static rarity => (rarity.rid ?? "").Split('.')[^1], static rarity => rarity.p ?? "");
        }, onSuccess, onError);

    public Routine? DrawGacha(string gachaId, int count, Action<DrawGachaResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoDrawGachaRequest(gachaId, count), static (DrawGachaResponseData result, DrawGachaResponse200Data data) =>
            result.SetRewards(Needed(data.main_prizes), data.extra_prizes, data.rnd_extra_prizes), onSuccess, onError);

    /// <param name="source">"direct" from the player's items, "inbox" from a present.</param>
    public Routine? OpenLootBox(string source, string lootBoxGachaId, int messageNo, Action<DrawGachaResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoOpenLootBoxRequest(source, lootBoxGachaId, messageNo), static (DrawGachaResponseData result, OpenLootBoxResponse200Data data) =>
            result.SetRewards(Needed(data.main_prizes), data.extra_prizes, data.rnd_extra_prizes), onSuccess, onError);

    public Routine? GetGachaState(int pageSize, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounter("gacha", pageSize, onSuccess, onError);
    public Routine? GetGachaStateByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounterByToken(sequenceToken, onSuccess, onError);
    public Routine? GetShopPurchasedCount(int pageSize, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounter("shop", pageSize, onSuccess, onError);
    public Routine? GetShopPurchasedCountByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounterByToken(sequenceToken, onSuccess, onError);
    public Routine? GetShopSpecialFavorState(int pageSize, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounter(LimitCounterKey_ShopSpecialFavor, pageSize, onSuccess, onError);
    public Routine? GetShopSpecialFavorStateByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounterByToken(sequenceToken, onSuccess, onError);

    public Routine? GetShopPeriod(int pageSize, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetPeriodInfoListSeqStartRequest(["sales"], pageSize), static (ResponseDataBase result, GetPeriodInfoListSeqStartResponse200Data data) =>
        {
            result.periods = Needed(data.items);
            result.sequenceToken = data.sequence_token;
        }, onSuccess, onError);

    public Routine? GetShopPeriodByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetPeriodInfoListSeqContinueRequest(sequenceToken), static (ResponseDataBase result, GetPeriodInfoListSeqContinueResponse200Data data) =>
        {
            result.periods = Needed(data.items);
            result.sequenceToken = data.sequence_token;
        }, onSuccess, onError);

    public Routine? GetShopSpecialFavors(Action<GetSpecialFavorListResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSpecialFavorListRequest(0), static (GetSpecialFavorListResponseData result, GetSpecialFavorListResponse200Data data) =>
            result.specialFavors = data.record_list, onSuccess, onError);

    public Routine? ExchangeShopItem(int shopItemId, int count, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoExchangeShopItemRequest(shopItemId, count), onSuccess, onError);

    public Routine? ExchangeAwakePoint(int shopId, int instanceId, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoExchangeUnitAwakingPtRequest(shopId, instanceId), onSuccess, onError);

    Routine? GetLimitCounter(string rangeName, int pageSize, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetLimitCounterListSeqStartRequest([rangeName], pageSize), static (ResponseDataBase result, GetLimitCounterListSeqStartResponse200Data data) =>
            FillCounters(result, data.items, data.sequence_token), onSuccess, onError);

    Routine? GetLimitCounterByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetLimitCounterListSeqContinueRequest(sequenceToken), static (ResponseDataBase result, GetLimitCounterListSeqContinueResponse200Data data) =>
            FillCounters(result, data.items, data.sequence_token), onSuccess, onError);

    static void FillCounters(ResponseDataBase result, LimitCounter[]? items, string? sequenceToken)
    {
        result.limitCounters = Needed(items);
        result.gachaState = result.limitCounters.ToGachaState();
        result.sequenceToken = sequenceToken;
    }
}
