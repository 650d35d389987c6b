namespace kvo.client.battle.rules;

/// <summary>In which order an attack looks for its targets.</summary>
public sealed class SortConfigManager : Singleton<SortConfigManager>
{
    public cSortConfigTable Configs { get; private set; } = new();

    public void Init() => Configs = MasterData.Table<cSortConfigTable>(MasterDataTables.FILE_NAME_SORT_CONFIG_DATA);
}
