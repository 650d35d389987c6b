namespace kvo.journeys;

static class Taps
{
    /// <summary>Taps several targets one after the other, and waits for each page to open.</summary>
    public static void TapThrough(this PlayedGame game, params string[] steps)
    {
        foreach (string step in steps)
        {
            game.Driver.Tap(step);
            game.Driver.Wait(1f);
        }
    }
}
