namespace kvo.database;

/// <summary>A sheet that gets a stamp each day.</summary>
public sealed class cLoginBonus : DataRow
{
    public string category = "";
    public string box_message = "";
    public string name = "";
    public int rank;
    public int table_id;
    public int layout_id;
    public int line_value; // stamps in a line; 0: as the template has it
    public int priority;
    public string start_dt = "";
    public string end_dt = "";
    public int[] months = [];
    public string title_logo_resources = ""; // empty: the logo of the month
    public string bg_resources = "";
    public int story_id;
}
