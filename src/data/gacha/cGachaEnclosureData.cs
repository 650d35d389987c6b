namespace kvo.database;

/// <summary>One way to draw: a price, a number of prizes, and the table from which they are drawn.</summary>
public sealed class cGachaEnclosureData
{
    public string id = "";
    public string enclosure_id = "";
    public int priority;
    public string start_at = "";
    public string end_at = "";
    public string cost_type = "";
    public string cost_name = "";
    public int cost_num;
    public long draw;
    public long max_batch;
    public long alt_draw;
    public string prize_table_id = "";
    public string alt_prize_table_id = "";
    public string ex_prize_group_id = "";
    public string execlimit_counter_name = "";
    public long execlimit_max_times; // below 1: any number; for steps, how many make a round
    public string execlimit_cycle_mode = ""; // "daily", "weekly", "monthly", "datetime"
    public int execlimit_on_dom;
    public int execlimit_on_dow;
    public string execlimit_on_dt = "";
    public bool for_beginner;
    public int boxes;
    public string box_reset_method = "";
    public string box_co_prize_type = "";
    public string box_co_prize_name = "";
    public int step_loops = -1;
    public string button_resources = "";
    public string gacha_type = "";

    public bool IsStepupGacha => gacha_type == "step";
}
