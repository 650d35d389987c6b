namespace kvo.database;

/// <summary>The changes from one step of a banner to the next. Empty values keep the banner's own.</summary>
public sealed class cGachaStepupData
{
    public string step_id = "";
    public int step_no;
    public int step_start; // the draw at which it begins, from 1
    public string cost_type = "";
    public string cost_name = "";
    public int cost_num = -1;
    public string prize_table_id = "";
    public string alt_prize_table_id = "";
    public string ex_prize_group_id = "";
    public string button_resources = "";
}
