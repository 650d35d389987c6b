namespace kvo.database;

/// <summary>The group to which a unit belongs.</summary>
public sealed class cDepartmentData : DataRow
{
    public string department = "";
}
