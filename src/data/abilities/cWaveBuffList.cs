namespace kvo.database;

/// <summary>One turn of the list that waves go round.</summary>
public sealed class cWaveBuffList
{
    public List<cBuffData> buffList = [];
    public string text = "";
}
