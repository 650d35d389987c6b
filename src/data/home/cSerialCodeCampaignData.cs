namespace kvo.database;

/// <summary>The rewards of a code that was given away.</summary>
public sealed class cSerialCodeCampaignData : DataRow
{
    public string campaign_code = "";
    public string campaign_name = "";
    public int count;
    public string reward_message = "";
    public cRewardTable reward_table = new();
}
