namespace kvo.battle;

/// <summary>
/// A function that runs while the clock of the battle stands still. It begins at the end of the step in which it was
/// registered. Its pattern decides the order, and it takes one step of game time however long it lasts.
/// </summary>
/// <remarks>
/// The function is written as an enumerator. <c>yield return null</c> lets one held step pass: only fighters that are
/// marked for it move, missiles fly, and hits that are due land. Use it for everything that changes the field.
/// <c>yield return battle.Stage.Show(...)</c> waits until the player has seen something. Nothing moves meanwhile, so
/// the battle doesn't depend on how long that takes. If the answer may be null, use <see cref="Held.Until"/>.
/// </remarks>
public sealed record RegisterMainPhaseFunction(
    eSimultaneousPattern Pattern,
    Func<MainPhaseFunctionData, IEnumerable<IShown?>> Func);

/// <summary>Shared by all functions of one hold.</summary>
public sealed class MainPhaseFunctionData(GameSystem battle)
{
    public GameSystem Battle => battle;
    public MapManager MapManager => battle.MapManager;

    /// <summary>Whether the battle is a replay, which skips stories and help pages.</summary>
    public bool Replay => battle.Recorder.IsReplay;

    public bool SuddenlyWinFlag { get; set; }
    public bool SuddenlyLoseFlag { get; set; }
}

/// <summary>Ways to wait within a function of a hold.</summary>
public static class Held
{
    /// <summary>
    /// Waits until something was shown. If there is nothing to show, it ends at once without a held step.
    /// </summary>
    public static IEnumerable<IShown?> Until(IShown? shown)
    {
        if (shown is { IsOver: false }) yield return shown;
    }

    public static IEnumerable<IShown?> Steps(int count)
    {
        for (int step = 0; step < count; step++) yield return null;
    }
}
