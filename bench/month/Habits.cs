namespace kvo.bench.month;

/// <summary>How somebody plays, in minutes: his first evening, then what he sits down for on each later day.</summary>
sealed record Habits(string Name, double FirstEvening, double[] Sittings)
{
    /// <summary>Morning and night, and all that a sensible player does but awakening.</summary>
    public static readonly Habits Usual = new("usual", 300, [60, 60]);

    public static readonly Habits[] All =
    [
        new("quarter", 15, [15]),
        new("evening", 120, [45]),
        new("hours", 300, [60, 60]) { Awakens = true, UsesAbilities = true },
        new("careful", 120, [30, 30]) { Daring = -4, TriesADay = 1, Awakens = true, UsesAbilities = true },
        new("bold", 120, [30, 30]) { Daring = 12, TriesADay = 3 },
        new("three", 120, [30, 30]) { Daring = 99, TeamSize = 3 },
        new("untaught", 120, [30, 30]) { Daring = 99, Raises = false },
    ];

    /// <summary>How far above his team a quest may be for him to try it.</summary>
    public int Daring { get; init; } = 2;

    /// <summary>Lost so often, a quest has to wait until tomorrow; the rest of the day goes into growing.</summary>
    public int TriesADay { get; init; } = 2;

    public int TeamSize { get; init; } = 10;

    /// <summary>Whether he feeds, equips and teaches his team.</summary>
    public bool Raises { get; init; } = true;

    /// <summary>The days of the month on which he has to find something new.</summary>
    public int LeastNews { get; init; } = 27;

    public bool Awakens { get; init; }
    public bool UsesAbilities { get; init; }
}
