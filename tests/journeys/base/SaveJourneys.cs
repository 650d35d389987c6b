namespace kvo.journeys;

public sealed class SaveJourneys : Journey
{
    [Fact]
    public void A_new_game_does_not_begin_if_its_login_can_not_be_saved()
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
