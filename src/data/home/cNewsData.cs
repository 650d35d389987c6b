/*
 * Holds one piece of news, with its NewsTag stored as a plain int.
 */
namespace kvo.database;

public sealed class cNewsData : DataRow
{
    public string date = "";
    public int tag; // NewsTag
    public string title = "";
    public string message = "";
}
