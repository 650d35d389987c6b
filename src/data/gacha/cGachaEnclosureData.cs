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

    /// <summary>
    /// How many of the player's draws count at present: none after the end of their period, or when the steps begin
    /// again.
    /// </summary>
    /// <param name="lastDrewAt">The moment of the last draw. Without it, the draws don't end with a period.</param>
    /// <param name="rounds">How often all steps were completed.</param>
    public int PresentDraws(int draws, DateTime? lastDrewAt, int rounds, DateTime now)
    {
        var cycle = new LimitCycle(execlimit_cycle_mode, execlimit_on_dow, execlimit_on_dom, execlimit_on_dt);
        if (lastDrewAt is { } last && !cycle.StillCounts(last, now)) return 0;

        bool beginsAgain = IsStepupGacha && draws >= execlimit_max_times && (step_loops == 0 || rounds < step_loops);
        return beginsAgain ? 0 : draws;
    }

    public long DrawsLeft(int presentDraws) =>
        execlimit_max_times < 1 ? long.MaxValue : execlimit_max_times - presentDraws;
}
