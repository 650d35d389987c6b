namespace kvo.database;

/// <summary>Whom a unit works with.</summary>
public sealed class cDepartmentData : DataRow
{
    public string department = "";
}
