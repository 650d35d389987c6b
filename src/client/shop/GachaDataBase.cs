/*
 * Holds the gacha tables and works out which enclosures are open. LoadGachaData reads the five
 * tables one after another; ServerGetGachaData then asks the server for the open ids and matches
 * them against the enclosure table. It has to run after the load, since an empty enclosure table
 * leaves nothing to match.
 */
using System.Collections;

namespace kvo.client.shop;

/// <summary>The offers to draw from, and those among them that the server has open.</summary>
public sealed class GachaDataBase : Singleton<GachaDataBase>
{
    cGachaEnclosureDataTable m_enclosureTable = new();
    cGachaStepupDataTable m_gachaStepupTable = new();
    cGachaPrizeDataTable m_prizeTable = new();
    cGachaExtraPrizeDataTable m_extraTable = new();
    cGachaDetailDataTable m_detailTable = new();
    readonly Dictionary<string, string[]> m_activeGacha = [];

    public cGachaEnclosureDataTable Enclosures => m_enclosureTable;
    public cGachaStepupDataTable Steps => m_gachaStepupTable;
    public cGachaPrizeDataTable Prizes => m_prizeTable;
    public cGachaExtraPrizeDataTable ExtraPrizes => m_extraTable;
    public cGachaDetailDataTable Details => m_detailTable;

    /// <summary>Of each banner that is open, the ways to draw that are.</summary>
    public IReadOnlyDictionary<string, string[]> Active => m_activeGacha;

    public IEnumerator LoadGachaData()
    {
        var tables = DataBaseManager.Instance;
        // A table that arrives as null is replaced by an empty one, so the properties never return
        // null.
        yield return tables.LoadAsync<cGachaEnclosureDataTable>(MasterDataTables.FILE_NAME_GACHA_ENCLOSURE_DATA, table => m_enclosureTable = table ?? new());
        yield return tables.LoadAsync<cGachaStepupDataTable>(MasterDataTables.FILE_NAME_GACHA_STEPUP_DATA, table => m_gachaStepupTable = table ?? new());
        yield return tables.LoadAsync<cGachaPrizeDataTable>(MasterDataTables.FILE_NAME_GACHA_PRIZE_DATA, table => m_prizeTable = table ?? new());
        yield return tables.LoadAsync<cGachaExtraPrizeDataTable>(MasterDataTables.FILE_NAME_GACHA_EXTRA_PRIZE_DATA, table => m_extraTable = table ?? new());
        yield return tables.LoadAsync<cGachaDetailDataTable>(MasterDataTables.FILE_NAME_GACHA_DETAIL_DATA, table => m_detailTable = table ?? new());
    }

    public IEnumerator ServerGetGachaData()
    {
        yield return ServerAccessManager.Instance.GetGachaList(reply =>
        {
            // Cleared only once the reply is here, so readers see the former offers while the
            // request is under way.
            m_activeGacha.Clear();
            var open = reply.gachaIds.ToHashSet();
            foreach (var group in m_enclosureTable.Enclosures)
            {
                // Keeps the table's order, not the server's: a group of a, b, c with c and a open
                // gives a, c. A group with none open gets no entry, so every array in the
                // dictionary holds at least one id.
                string[] ids = [.. group.Enclosure.Select(static enclosure => enclosure.id).Where(open.Contains)];
                if (ids.Length > 0) m_activeGacha[group.EnclosureId] = ids;
            }
        }, null);
    }

    /// <summary>
    /// Searches all groups, open or not, and returns the first match, or null for an unknown id.
    /// </summary>
    public cGachaEnclosureData? GetEnclosure(string id) =>
        m_enclosureTable.Enclosures.SelectMany(static group => group.Enclosure).FirstOrDefault(enclosure => enclosure.id == id);
}
