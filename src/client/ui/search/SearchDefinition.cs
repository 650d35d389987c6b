namespace Filter;

/// <summary>Reads the sort keys and filters that designers have defined for lists.</summary>
static class SearchDefinition
{
    public static oSearchData Load(string assetPath)
    {
        if (string.IsNullOrEmpty(assetPath)) throw new InvalidOperationException("AssetPathが設定されていません。");

        return GameHost.Running.Assets.LoadBuiltIn<oSearchData>(assetPath)
            ?? throw new FileNotFoundException($"The built-in content has no search definition {assetPath}.");
    }
}
