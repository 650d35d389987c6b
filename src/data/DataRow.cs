namespace kvo.database;

/// <summary>A row of a master-data table that is found by its id.</summary>
public abstract class DataRow
{
    public int id;
}
