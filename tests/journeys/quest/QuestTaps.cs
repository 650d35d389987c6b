namespace kvo.journeys.quest;

static class QuestTaps
{
    /// <summary>Taps one after the other, with time for each page to open.</summary>
    public static void TapThrough(this PlayedGame game, params string[] steps)
    {
        foreach (string step in steps)
        {
            game.Driver.Tap(step);
            game.Driver.Wait(1f);
        }
    }
}
