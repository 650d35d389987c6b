namespace kvo.database;

/// <summary>A code that players can type, and the campaign that it belongs to.</summary>
public sealed class SerialCode
{
    public string code = "";
    public string campaign_code = "";
    public int count; // how often one player may use it
    public string end_dt = "";
}
