namespace kvo.database;

/// <summary>One entry of the list that the waves repeat.</summary>
public sealed class cWaveBuffList
{
    public List<cBuffData> buffList = [];
    public string text = "";
}
