using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Draws, shop, and how often something limited was used.</summary>
public sealed partial class ServerAccessManager
{
    public const string LimitCounterKey_ShopSpecialFavor = "shop_sp_favor";

    public Routine? GetGachaList(Action<GetGachaListResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetGachaListRequest(0), static (GetGachaListResponseData result, GetGachaListResponse200Data data) => result.gachaIds = Needed(data.gacha_ids), onSuccess, onError);

    public Routine? GetGachaProbabilities(string gachaId, bool useAltTable, Action<GetGachaProbabilitiesResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetGachaProbabilitiesRequest(gachaId, true, useAltTable), static (GetGachaProbabilitiesResponseData result, GetGachaProbabilitiesResponse200Data data) =>
        {
            result.probabilities = Needed(data.prizes).ToDictionary(static prize => prize.no, static prize => prize.p);
            result.rarityProbabilities = (data.rarities ?? []).ToDictionary(static rarity => (rarity.rid ?? "").Split('.')[^1], static rarity => rarity.p);
        }, onSuccess, onError);

    public Routine? DrawGacha(string gachaId, int count, Action<DrawGachaResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoDrawGachaRequest(gachaId, count), static (DrawGachaResponseData result, DrawGachaResponse200Data data) =>
            result.AddRewards(Needed(data.main_prizes), data.extra_prizes, data.rnd_extra_prizes), onSuccess, onError);

    /// <param name="messageNo">Of the present that the box is in, else 0.</param>
    public Routine? OpenLootBox(OpenLootBoxRequest.EnumSource source, string lootBoxGachaId, int messageNo, Action<DrawGachaResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoOpenLootBoxRequest(source.ToString(), lootBoxGachaId, messageNo), static (DrawGachaResponseData result, OpenLootBoxResponse200Data data) =>
            result.AddRewards(Needed(data.main_prizes), data.extra_prizes, data.rnd_extra_prizes), onSuccess, onError);

    /// <summary>Without names it asks for all draws.</summary>
    public Routine? GetGachaState(IEnumerable<string>? rangeNames, int pageSize, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        GetLimitCounter(rangeNames ?? ["gacha"], pageSize, onSuccess, onError);

    public Routine? GetGachaStateByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounterByToken(sequenceToken, onSuccess, onError);
    public Routine? GetShopPurchasedCount(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounter(["shop"], PageSize, onSuccess, onError);
    public Routine? GetShopPurchasedCountByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounterByToken(sequenceToken, onSuccess, onError);
    public Routine? GetShopSpecialFavorState(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounter([LimitCounterKey_ShopSpecialFavor], PageSize, onSuccess, onError);
    public Routine? GetShopSpecialFavorStateByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) => GetLimitCounterByToken(sequenceToken, onSuccess, onError);

    public Routine? GetShopPeriod(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetPeriodInfoListSeqStartRequest(["sales"], PageSize), static (ResponseDataBase result, GetPeriodInfoListSeqStartResponse200Data data) =>
            FillPeriods(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? GetShopPeriodByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetPeriodInfoListSeqContinueRequest(sequenceToken), static (ResponseDataBase result, GetPeriodInfoListSeqContinueResponse200Data data) =>
            FillPeriods(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? GetShopSpecialFavors(Action<GetSpecialFavorListResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSpecialFavorListRequest(0), static (GetSpecialFavorListResponseData result, GetSpecialFavorListResponse200Data data) =>
            result.specialFavors = Needed(data.record_list), onSuccess, onError);

    public Routine? ExchangeShopItem(int shopItemId, int count, Action<ExchangeShopItemResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoExchangeShopItemRequest(shopItemId, count), onSuccess, onError);

    public Routine? ExchangeAwakePoint(int shopId, int instanceId, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoExchangeUnitAwakingPtRequest(shopId, instanceId), onSuccess, onError);

    Routine? GetLimitCounter(IEnumerable<string> rangeNames, int pageSize, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetLimitCounterListSeqStartRequest([.. rangeNames], pageSize), static (ResponseDataBase result, GetLimitCounterListSeqStartResponse200Data data) =>
            FillCounters(result, data.items, data.sequence_token), onSuccess, onError);

    Routine? GetLimitCounterByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetLimitCounterListSeqContinueRequest(sequenceToken), static (ResponseDataBase result, GetLimitCounterListSeqContinueResponse200Data data) =>
            FillCounters(result, data.items, data.sequence_token), onSuccess, onError);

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
