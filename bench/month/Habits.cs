namespace kvo.bench.month;

/// <summary>
/// The habits of a player, in minutes: the first evening, and the times of play on each later day.
/// </summary>
sealed record Habits(string Name, double FirstEvening, double[] Sittings)
{
    /// <summary>Plays in the morning and in the evening, and does everything sensible.</summary>
    public static readonly Habits Usual = new("usual", 300, [60, 60]);

    public static readonly Habits[] All =
    [
        new("quarter", 15, [15]),
        new("evening", 120, [45]),
        Usual with { Name = "hours" },
        new("careful", 120, [30, 30]) { Daring = -4, TriesADay = 1 },
        new("bold", 120, [30, 30]) { Daring = 12, TriesADay = 3 },
        new("three", 120, [30, 30]) { Daring = 99, TeamSize = 3, LeastNews = 20 },
        new("untaught", 120, [30, 30]) { Daring = 99, Raises = false, LeastNews = 8 },
    ];

    /// <summary>How many levels above the team a quest may be for the player to try it.</summary>
    public int Daring { get; init; } = 2;

    /// <summary>After this many defeats, a quest has to wait until the next day or until the team has grown.</summary>
    public int TriesADay { get; init; } = 2;

    public int TeamSize { get; init; } = 10;

    /// <summary>
    /// Whether the player raises the team: levels, equipment, classes, skills, abilities, awakenings.
    /// </summary>
    public bool Raises { get; init; } = true;

    /// <summary>On how many days of the month the player has to find something new.</summary>
    public int LeastNews { get; init; } = 27;
}
