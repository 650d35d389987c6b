using kvo.api;

namespace ServerData;

public sealed class GetGachaListResponseData : ResponseDataBase
{
    public string[] gachaIds = [];
}

public sealed class GetGachaProbabilitiesResponseData : ResponseDataBase
{
    /// <summary>By prize number, as texts that are shown as they are.</summary>
    public Dictionary<int, string?> probabilities = [];

    /// <summary>By the last word of the rarity's id.</summary>
    public Dictionary<string, string?> rarityProbabilities = [];
}

public sealed class ExchangeShopItemResponseData : ResponseDataBase
{
    /// <summary>Stays empty: what the item holds stands in the tables.</summary>
    public List<cReward>? rewards;
}

public sealed class GetSpecialFavorListResponseData : ResponseDataBase
{
    public SpecialFavorData[] specialFavors = [];
}
