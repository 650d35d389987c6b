namespace kvo.battle;

/// <summary>
/// Something that happens while the clock of the battle stands still. It runs at the end of the step in which it was
/// registered, in an order that its pattern decides, and costs one step of game time however long it lasts.
/// </summary>
/// <remarks>
/// The function is written as an enumerator. `yield return null` lets one held step pass, in which only those things
/// move that are marked for it, missiles fly and hits that are due land: this is how something is told that changes the
/// field. `yield return battle.Stage.Show(...)` waits for the player's eyes; nothing moves meanwhile, so how long he
/// takes can't change the battle. An answer of null there is over at once: use <see cref="Held.Until"/>.
/// </remarks>
public sealed record RegisterMainPhaseFunction(
    eSimultaneousPattern Pattern,
    Func<MainPhaseFunctionData, IEnumerable<IShown?>> Func);

/// <summary>What the functions of one hold share.</summary>
public sealed class MainPhaseFunctionData(GameSystem battle)
{
    public GameSystem Battle => battle;
    public MapManager MapManager => battle.MapManager;

    /// <summary>Recorded battles skip stories and help pages.</summary>
    public bool Replay => battle.Recorder.IsReplay;

    public bool SuddenlyWinFlag { get; set; }
    public bool SuddenlyLoseFlag { get; set; }
}

/// <summary>Ways to wait inside a function of the hold.</summary>
public static class Held
{
    /// <summary>Ends at once when there is nothing to see, without costing a held step.</summary>
    public static IEnumerable<IShown?> Until(IShown? shown)
    {
        if (shown is { IsOver: false }) yield return shown;
    }

    public static IEnumerable<IShown?> Steps(int count)
    {
        for (int step = 0; step < count; step++) yield return null;
    }
}
