namespace kvo.journeys;

public sealed class SaveJourneys : Journey
{
    [Fact]
    public void Nobody_begins_a_game_that_he_could_not_go_on_with()
    {
        string saves = Path.Combine(Folder, "Save");
        File.WriteAllText(saves, "no folder");
        using var game = new PlayedGame(Folder) { ExpectsTrouble = true };
        game.GoToTitle();
        game.Driver.Tap("Sky");
        game.Driver.Tap("同意して始める");
        game.Driver.WaitFor("保存エラー");
        game.Show("trouble-saves");

        File.Delete(saves);
        game.Driver.Tap("OK");
        game.EnterFromTitle();
    }
}
