namespace kvo.journeys;

public sealed class ExplorerJourneys
{
    /// <summary>The rich player owns everything and has no room left, so other buttons refuse than at first.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Whatever_can_be_touched_answers_and_can_be_read(bool isRich)
    {
        const int Steps = 450, Least = 250;
        using var game = new PlayedGame();
        game.GoHome();
        if (isRich) game.GiveAll();
        var explorer = new Explorer(game.Driver);
        explorer.Explore(Steps);
        Assert.True(explorer.Faults.Count == 0, string.Join('\n', explorer.Faults));
        Assert.True(explorer.Touched >= Least, $"Only {explorer.Touched} buttons were found.");
    }
}
