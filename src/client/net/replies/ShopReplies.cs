using kvo.api;

namespace ServerData;

public sealed class GetGachaListResponseData : ResponseDataBase
{
    public string[]? gachaIds;
}

public sealed class GetGachaProbabilitiesResponseData : ResponseDataBase
{
    public Dictionary<int, string> probabilities = [];
    public Dictionary<string, string> rarityProbabilities = [];
}

public sealed class GetSpecialFavorListResponseData : ResponseDataBase
{
    public SpecialFavorData[]? specialFavors;
}
