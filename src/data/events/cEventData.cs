/*
 * Describes an event, its chapter, its shop and its opening times, which are kept as texts.
 */
namespace kvo.database;

public sealed class cEventData : DataRow
{
    /// <summary>
    /// The event_type by which HasTraining recognises the chapters of a training.
    /// </summary>
    public const int TrainingEvent = 3;

    public string tag = "";
    public int event_type;
    public string name = "";
    public string resource_id = "";
    public int chapter;
    public int need_chapter;
    public int shop_id;
    public string open_time = "";
    public string close_time = "";
}
