using System.Collections;

namespace kvo.client.player;

/// <summary>
/// All banners with their ways to draw ("enclosures") and their prizes. The server says which of them are open. Some
/// banners have steps, whose prices and prizes replace those of the banner.
/// </summary>
public sealed class GachaDataBase : Singleton<GachaDataBase>
{
    readonly Dictionary<string, string[]> m_activeGacha = [];
    cGachaEnclosureDataTable m_enclosureTable = new();
    cGachaStepupDataTable m_gachaStepupTable = new();
    cGachaPrizeDataTable m_prizeTable = new();
    cGachaExtraPrizeDataTable m_extraTable = new();
    cGachaDetailDataTable m_detailTable = new();

    public IEnumerator LoadGachaData()
    {
        var tables = DataBaseManager.Instance;
        yield return tables.LoadAsync<cGachaEnclosureDataTable>(MasterDataTables.FILE_NAME_GACHA_ENCLOSURE_DATA,
            table => m_enclosureTable = table ?? new());
        yield return tables.LoadAsync<cGachaStepupDataTable>(MasterDataTables.FILE_NAME_GACHA_STEPUP_DATA,
            table => m_gachaStepupTable = table ?? new());
        yield return tables.LoadAsync<cGachaPrizeDataTable>(MasterDataTables.FILE_NAME_GACHA_PRIZE_DATA,
            table => m_prizeTable = table ?? new());
        yield return tables.LoadAsync<cGachaExtraPrizeDataTable>(MasterDataTables.FILE_NAME_GACHA_EXTRA_PRIZE_DATA,
            table => m_extraTable = table ?? new());
        yield return tables.LoadAsync<cGachaDetailDataTable>(MasterDataTables.FILE_NAME_GACHA_DETAIL_DATA,
            table => m_detailTable = table ?? new());
    }

    /// <summary>Opens banners. Each is open if one of its ways to draw is.</summary>
    internal void SetActive(IEnumerable<string> gachaIds)
    {
        m_activeGacha.Clear();
        var open = gachaIds.ToHashSet();
        foreach (var group in m_enclosureTable.Enclosures)
        {
            string[] ids = [.. group.Enclosure.Select(static enclosure => enclosure.id).Where(open.Contains)];
            if (ids.Length > 0) m_activeGacha[group.EnclosureId] = ids;
        }
    }

    /// <param name="isAll">Whether closed banners are included.</param>
    public IEnumerable<cGachaEnclosureDataGroup> GetEnclosures(bool isAll) =>
        m_enclosureTable.Enclosures.Where(group => isAll || m_activeGacha.ContainsKey(group.EnclosureId));

    public cGachaEnclosureData? GetEnclosure(string gachaId) =>
        m_enclosureTable.Enclosures.SelectMany(static group => group.Enclosure)
            .FirstOrDefault(enclosure => enclosure.id == gachaId);

    /// <summary>Sorts banners. Those that the player can draw from come first.</summary>
    public static IEnumerable<cGachaEnclosureDataGroup> SortGachaBannerGachaEnclosureDataGroup(
        IEnumerable<cGachaEnclosureDataGroup> groups) =>
        groups.OrderByDescending(static group => Array.Exists(
                group.Enclosure, static enclosure => UserData.Instance.GachaState.CanDraw(enclosure.id)))
            .ThenByDescending(static group => group.Priority);

    public cGachaPrizeDataGroup? GetPrizeData(string id) => m_prizeTable.GetData(id);
    public cGachaExtraPrizeDataGroup? GetExtraPrizeData(string id) => m_extraTable.GetData(id);
    public cGachaDetailData? GetDetailData(string enclosureId) => m_detailTable.GetData(enclosureId);

    // Steps

    /// <summary>The name of a banner in the table of steps: the last part of its id.</summary>
    public static string ConvertGachaName(string gachaId) => gachaId.Split('.')[^1];

    public IEnumerable<cGachaStepupData> FindsGachaStepupData(string gachaEnclosureId) =>
        m_gachaStepupTable.FindsStepData(ConvertGachaName(gachaEnclosureId));

    /// <summary>
    /// The step of the next draw. Before the first draw it is null, and the banner's own values count.
    /// </summary>
    public cGachaStepupData? FindCurrentStepData(string gachaId)
    {
        if (GetEnclosure(gachaId) is not { IsStepupGacha: true }
            || UserData.Instance.GachaState.GetEnclosureState(gachaId) is not { } state)
            return null;

        int next = state.GetDrawCount() + 1;
        return FindsGachaStepupData(gachaId).LastOrDefault(step => step.step_start <= next);
    }

    /// <summary>The path of the banner's page. Each step has its own.</summary>
    public string GetGachaPrefabPath(cGachaEnclosureDataGroup group)
    {
        string step = group.IsStepupGacha ? $"_step{FindCurrentStepData(group.Id)?.step_no ?? 1}" : "";
        return $"GachaEnclosure/GachaEnclosure_{group.EnclosureId}/Enclosure{step}.prefab";
    }
}
