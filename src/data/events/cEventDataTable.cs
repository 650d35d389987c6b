namespace kvo.database;

public sealed class cEventDataTable : IdTable<cEventData>
{
    /// <summary>Whether the chapter belongs to a training.</summary>
    public bool HasTraining(int chapter) =>
        Array.Exists(table, row => row.chapter == chapter && row.event_type == cEventData.TrainingEvent);
}
