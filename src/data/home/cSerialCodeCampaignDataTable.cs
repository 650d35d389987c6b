/*
 * Adds a lookup by campaign code, which is case-sensitive and gives null when nothing matches.
 */
namespace kvo.database;

public sealed class cSerialCodeCampaignDataTable : IdTable<cSerialCodeCampaignData>
{
    public cSerialCodeCampaignData? GetDataByCampaignCode(string campaignCode) =>
        table.FirstOrDefault(row => row.campaign_code == campaignCode);
}
