namespace kvo.client.player;

public sealed class SerialCodeDataBase : TableSingleton<SerialCodeDataBase>
{
    cSerialCodeCampaignDataTable campaignDataTable = new();

    public override void Init() => campaignDataTable =
        MasterData.Table<cSerialCodeCampaignDataTable>(MasterDataTables.FILE_NAME_SERIAL_CODE_CAMPAIGN_DATA);

    /// <summary>The campaign of a code, or an empty row if there is none.</summary>
    public cSerialCodeCampaignData GetCampaignDataByCode(string? campaignCode) =>
        (string.IsNullOrEmpty(campaignCode) ? null : campaignDataTable.GetDataByCampaignCode(campaignCode)) ?? new();
}
