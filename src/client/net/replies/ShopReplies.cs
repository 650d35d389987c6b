using kvo.api;

namespace ServerData;

public sealed class GetGachaListResponseData : ResponseDataBase
{
    public string[] gachaIds = [];
}

public sealed class GetGachaProbabilitiesResponseData : ResponseDataBase
{
    /// <summary>The chance of each prize by its number, as text for the player.</summary>
    public Dictionary<int, string?> probabilities = [];

    /// <summary>The chance of each rarity, by the last word of the rarity's id.</summary>
    public Dictionary<string, string?> rarityProbabilities = [];
}

public sealed class ExchangeShopItemResponseData : ResponseDataBase
{
    /// <summary>The content of the item. Always empty here, because it is in the tables.</summary>
    public List<cReward>? rewards;
}

public sealed class GetSpecialFavorListResponseData : ResponseDataBase
{
    public SpecialFavorData[] specialFavors = [];
}
