using System.Diagnostics;
using kvo.app.workshop;
using kvo.client.battle;
using kvo.client.player;
using kvo.client.quest;
using kvo.engine.driver;
using kvo.engine.input;

namespace kvo.bench.app;

/// <summary>
/// How much memory the game's process holds after an hour of everything, in a large window and in real time. The player
/// owns everything, touches whatever is there, fights and reads stories.
/// </summary>
sealed class LongEvening : Measurement
{
    const int Width = 1920;
    const int Height = 1080;
    const int TouchesInARow = 150;
    const int StaminaForFight = 100;

    static readonly TimeSpan Length = TimeSpan.FromHours(1);

    static readonly int[] Quests = [10103, 10206, 10305, 10110, 10402];
    static readonly string[] Stories = ["main-1-1", "main-2-1", "main-3-1"];

    readonly Random m_random = new(1);
    readonly List<Result> m_results = [];

    public override bool IsLong => true;

    public override IEnumerable<Result> Run()
    {
        PlayedWindow.Run(Width, Height, Play);
        return m_results;
    }

    void Play(PlayedGame game)
    {
        game.Driver.Patience = 300f;
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        Tell("the home");
        long start = Stopwatch.GetTimestamp();
        for (int round = 0; Stopwatch.GetElapsedTime(start) < Length; round++)
        {
            TouchAround(game.Driver);
            game.ReturnHome();
            game.Give("wallet.instant.stamina", StaminaForFight);
            TakeFilledDeck();
            Fight(game, Quests[round % Quests.Length]);
            game.ReturnHome();
            Read(game.Driver, Stories[round % Stories.Length]);
            game.ReturnHome();
            Tell($"after {Stopwatch.GetElapsedTime(start).TotalMinutes:0} minutes");
        }
        // Large textures that aren't visible are released within this time.
        game.Driver.Wait(25f);
        m_results.Add(new Result("the home after an hour of everything", Environment.WorkingSet / 1e6, "MB", 500));
    }

    void TouchAround(Driver driver)
    {
        for (int i = 0; i < TouchesInARow; i++)
            if (m_random.Next(20) == 0) driver.Press(Key.Escape);
            else driver.Tap(new Vector2(m_random.Next(Screen.Width), m_random.Next(Screen.Height)));
    }

    /// <summary>The touches may have emptied a deck, and nobody can go into battle with it.</summary>
    static void TakeFilledDeck()
    {
        var filled = UserData.Instance.GetFormationData().All.First(static deck => !deck.IsEmpty());
        FormationData.ChosenNumber = filled.DeckNum;
        PlayedGame.TakeTheStrongest();
    }

    static void Fight(PlayedGame game, int quest)
    {
        game.Fight(quest).ChangeGameSpeed(GameScene.GameMaxSpeed);
        game.FightOn(static () => false);
        game.Driver.Wait(5f);
    }

    static void Read(Driver driver, string story)
    {
        AdvScene.CallAdvScene([story]);
        driver.WaitFor<AdvScene>();
        for (int i = 0; i < 10; i++)
        {
            driver.Wait(1f);
            driver.Press(Key.Enter);
        }
    }

    static void Tell(string when) => Console.WriteLine($"  {when}: {Environment.WorkingSet / 1e6:0} MB");
}
