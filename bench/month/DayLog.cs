using kvo.client.player;

namespace kvo.bench.month;

/// <summary>The gains and losses of a day, as a line of the table.</summary>
sealed class DayLog(int day)
{
    static readonly string[] Purses = ["gold", "stone"];

    readonly Dictionary<string, long> m_earned = [], m_spent = [];

    public static string Heading =>
        " day rank level  minutes stamina   won lost  gold earned    spent     held   stones earned spent held"
        + "  draws tickets  new quests stories units";

    public int Day => day;
    public int Draws { get; set; }
    public int StaminaSpent { get; set; }
    public int Won { get; set; }
    public int Lost => Losses.Count;

    /// <summary>The quests that were lost, one entry for each time.</summary>
    public List<int> Losses { get; } = [];

    /// <summary>The number of quests that units have won alone.</summary>
    public int Delegated { get; set; }

    /// <summary>
    /// The quests that were won, the stories that were unlocked, and the units that were met for the first time.
    /// </summary>
    public HashSet<int> NewQuests { get; } = [];
    public int NewStories { get; set; }
    public int NewUnits { get; set; }
    public bool HasNews => NewQuests.Count + NewStories + NewUnits > 0;

    /// <summary>
    /// The time that the player would have played, at double speed, with everything between battles.
    /// </summary>
    public double Minutes { get; set; }
    public int Rank { get; set; }
    public double TeamLevel { get; set; }
    public long Tickets { get; set; }
    public int StaminaLeft { get; set; }
    public long GoldLeft { get; set; }
    public long StonesLeft { get; set; }

    public static long Held(string purse) => cWalletManager.Instance.GetValue("point", purse);
    public long Earned(string purse) => m_earned.GetValueOrDefault(purse);
    public long Spent(string purse) => m_spent.GetValueOrDefault(purse);

    /// <summary>Does something, and writes down how it has changed the player's wallet.</summary>
    public void Watch(Action step)
    {
        long[] before = [.. Purses.Select(Held)];
        step();
        for (int i = 0; i < Purses.Length; i++)
        {
            long gain = Held(Purses[i]) - before[i];
            var side = gain > 0 ? m_earned : m_spent;
            side[Purses[i]] = side.GetValueOrDefault(Purses[i]) + Math.Abs(gain);
        }
    }

    public override string ToString() =>
        $"{day,4} {Rank,4} {TeamLevel,5:0} {Minutes,8:0} {StaminaSpent,7} {Won,5} {Lost,4} "
        + $"{Earned("gold"),12:N0} {Spent("gold"),8:N0} {GoldLeft,8:N0} "
        + $"{Earned("stone"),15:N0} {Spent("stone"),5:N0} {StonesLeft,4:N0} {Draws,6} {Tickets,7} "
        + $"{NewQuests.Count,11} {NewStories,7} {NewUnits,5}";
}
