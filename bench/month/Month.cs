using kvo.app.workshop;

namespace kvo.bench.month;

/// <summary>The first days of a new player, with the real game and its server.</summary>
static class Month
{
    public const int Days = 30;

    const double NightHours = 15, DayHours = 24 - NightHours;

    /// <summary>Plays a month or longer, and returns each day as soon as it is over.</summary>
    public static IEnumerable<DayLog> Play(Habits habits, int days = Days)
    {
        using var game = new PlayedGame();
        game.GoHome();
        var player = new MonthPlayer(game, habits);
        for (int day = 1; day <= days; day++)
        {
            player.BeginDay(day);
            player.Play(day == 1 ? habits.FirstEvening : habits.Sittings[0]);
            Sleep(game, TimeSpan.FromHours(DayHours));
            if (day > 1)
                foreach (double minutes in habits.Sittings.Skip(1)) player.Play(minutes);
            player.EndDay();
            yield return player.Log;
            Sleep(game, TimeSpan.FromHours(NightHours));
        }
    }

    /// <summary>Lets time pass. After a change of the day the home begins again with the login bonus.</summary>
    static void Sleep(PlayedGame game, TimeSpan time)
    {
        game.Game.Host.Skip(time);
        game.Driver.Tap("ユニット");
        game.Driver.Wait(1f);
        game.Driver.Tap("ホーム");
        game.Driver.Wait(4f);
        game.CloseFirstPages();
    }
}
