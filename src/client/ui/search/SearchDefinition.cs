namespace Filter;

/// <summary>Reads what the lists offer, as designers have written it.</summary>
static class SearchDefinition
{
    public static oSearchData Load(string assetPath)
    {
        if (string.IsNullOrEmpty(assetPath)) throw new InvalidOperationException("AssetPathが設定されていません。");

        return GameHost.Running.Assets.LoadBuiltIn<oSearchData>(assetPath)
            ?? throw new FileNotFoundException($"The built-in content has no search definition {assetPath}.");
    }
}
