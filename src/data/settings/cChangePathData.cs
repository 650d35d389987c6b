namespace kvo.database;

/// <summary>An asset path whose end is read as another one.</summary>
public sealed class cChangePathData : DataRow
{
    public string src = "";
    public string dst = "";
}
