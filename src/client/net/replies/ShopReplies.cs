using kvo.api;

namespace ServerData;

public sealed class GetGachaListResponseData : ResponseDataBase
{
    public string[] gachaIds = [];
}

public sealed class GetGachaProbabilitiesResponseData : ResponseDataBase
{
    /// <summary>The chance of each prize by its number, as a text that is shown as it is.</summary>
    public Dictionary<int, string?> probabilities = [];

    /// <summary>The chance of each rarity, by the last word of its id.</summary>
    public Dictionary<string, string?> rarityProbabilities = [];
}

public sealed class ExchangeShopItemResponseData : ResponseDataBase
{
    /// <summary>The content of the item. It stays empty, because that stands in the tables.</summary>
    public List<cReward>? rewards;
}

public sealed class GetSpecialFavorListResponseData : ResponseDataBase
{
    public SpecialFavorData[] specialFavors = [];
}
