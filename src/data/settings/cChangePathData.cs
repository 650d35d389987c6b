namespace kvo.database;

/// <summary>An asset path whose end is replaced by another one.</summary>
public sealed class cChangePathData : DataRow
{
    public string src = "";
    public string dst = "";
}
