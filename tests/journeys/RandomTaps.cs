using System.Numerics;
using kvo.battle;
using kvo.client.ui;
using kvo.engine.drawing;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.server.hosting;

namespace kvo.journeys;

/// <summary>A player who taps, drags and types at random, to find errors that nobody has thought of.</summary>
public sealed class RandomTaps
{
    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(4)]
    public void Random_taps_from_the_home_cause_no_error(int seed)
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Every second player owns everything, and reaches more screens that way.
        if (seed % 2 == 0) game.GiveAll();
        var random = new Random(seed);
        Vector2 Anywhere() => new(random.Next(Screen.Width), random.Next(Screen.Height));
        for (int i = 0; i < 1500; i++)
            switch (random.Next(20))
            {
                case 0: game.Driver.Press(Key.Escape); break;
                case 1: game.Driver.Type("ハル1"); break;
                case 2: game.Driver.Drag(Anywhere(), Anywhere(), frames: 5); break;
                case 3: game.Driver.Frames(random.Next(40)); break;
                case 4: game.Driver.Hold(Anywhere(), 0.7f); break;
                default: game.Driver.Tap(Anywhere()); break;
            }
    }

    /// <summary>
    /// Whatever error the server has, the player must be able to go on, even if only by way of the title.
    /// </summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Random_taps_with_server_faults_always_leave_a_way_home(int seed)
    {
        Fault[] faults = [Fault.NoAnswer, Fault.LostReply, Fault.CutLine, Fault.HalfReply, Fault.Nonsense, Fault.Broken,
            Fault.NewToken, Fault.AskAgain, Fault.Notice, Fault.Maintenance];
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        var switches = game.Game.Server.Options.Faults;
        var random = new Random(seed);
        for (int i = 0; i < 1000; i++)
        {
            if (random.Next(15) == 0) switches.Add(faults[random.Next(faults.Length)]);
            game.Driver.Tap(new Vector2(random.Next(Screen.Width), random.Next(Screen.Height)));
        }

        switches.Clear();
        game.ReturnHome();
    }

    [Theory, InlineData(15), InlineData(24), InlineData(42)]
    public void Random_taps_in_a_battle_never_stop_it(int seed)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        int[] quests = [10103, 10305, 10204, 10110];
        var scene = game.Fight(quests[seed % quests.Length]);
        var random = new Random(seed);
        Vector2 Anywhere() => new(random.Next(Screen.Width), random.Next(Screen.Height));
        Vector2 OnBar() => new(170 + random.Next(900), 30 + random.Next(90));
        for (int i = 0; i < 1500 && Life.IsAlive(scene); i++)
            // Pages are closed soon. Otherwise a battle that was given up by chance would end the test.
            switch (WindowPageManager.Instance.IsAnyOpened() ? random.Next(4) : random.Next(1, 60))
            {
                case 0 or 1 or 59: game.Driver.Press(Key.Escape); break;
                case > 1 and < 20: game.Driver.Drag(OnBar(), Anywhere(), frames: 1 + random.Next(8)); break;
                case < 24: game.Driver.Drag(Anywhere(), Anywhere(), frames: 5); break;
                case < 28: Hold(game, Anywhere(), Anywhere()); break;
                case < 34: game.Driver.Frames(random.Next(40)); break;
                default: game.Driver.Tap(Anywhere()); break;
            }
        // While a page is open the battle may stand still, but not without one.
        for (int i = 0; i < 20 && Life.IsAlive(scene) && WindowPageManager.Instance.IsAnyOpened(); i++)
        {
            game.Driver.Press(Key.Escape);
            game.Driver.Wait(1f);
        }
        if (!Life.IsAlive(scene) || scene.Battle is not { Loop.Phase: eGamePhase.Main } battle) return;

        int time = battle.GameTime;
        game.Driver.WaitUntil(() => battle.GameTime > time || battle.Loop.Phase != eGamePhase.Main,
            "the battle goes on");
    }

    static void Hold(PlayedGame game, Vector2 from, Vector2 to)
    {
        var queue = game.Driver.Host.Pointers.Queue;
        queue.PressMouse(from);
        game.Driver.Frames(20);
        queue.MoveMouse(to);
        game.Driver.Frames(3);
        queue.ReleaseMouse(to);
        game.Driver.Frames(1);
    }
}
