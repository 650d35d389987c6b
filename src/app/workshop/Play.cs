using System.Numerics;
using kvo.app.workshop.maps;
using kvo.client.quest;
using kvo.content;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.scene;

namespace kvo.app.workshop;

/// <summary>
/// "--play FILE.png STEP …": plays the whole game with a new player from the home on, and takes a picture of the page
/// to which the steps lead.
/// </summary>
static class Play
{
    /// <summary>The seconds that pages need to open and lists need to load.</summary>
    const float Moment = 1f;

    /// <summary>How many seconds a step waits for its target.</summary>
    const float Patience = 5f;

    const string Record = "record";

    /// <summary>The steps that begin with a word and a colon.</summary>
    static readonly Dictionary<string, Action<PlayedGame, string>> Steps = new()
    {
        [Record] = static (game, file) => game.Record(file),
        ["wait"] = static (game, seconds) => game.Driver.Wait(Number(seconds)),
        ["read"] = static (game, pages) => Read(game, Number(pages)),
        ["hold"] = static (game, name) => game.Driver.Hold(name, Moment),
        ["show"] = static (game, template) => game.Put(template),
        ["fight"] = static (game, quest) =>
        {
            game.WinWayTo(Number(quest));
            game.Fight(Number(quest));
        },
        ["on"] = static (game, seconds) => game.FightOn(Number(seconds)),
        ["see"] = static (game, file) => game.Driver.TakePicture(file),
        ["map"] = static (game, map) => MapDesk.Open(game, map, SourceFolder.Content),
        ["drag"] = Drag,
        ["tell"] = static (_, scene) => AdvScene.CallAdvScene([scene]),
        ["wheel"] = static (game, steps) => Turn(game, Number(steps)),
        ["height"] = static (_, height) => Resize(Number(height)),
    };

    public static int Take(string file, IReadOnlyList<string> steps)
    {
        Log.Written += static (level, text) =>
        {
            if (level >= LogLevel.Warning) Console.Error.WriteLine($"{level}: {text}");
        };
        try
        {
            using var game = new PlayedGame { ExpectsTrouble = true };
            try { Follow(game, steps); }
            finally
            {
                // The picture is also taken after an error, because it shows what went wrong.
                game.Driver.TakePicture(file);
                foreach (string fault in game.Driver.FindFaults()) Console.Error.WriteLine(fault);
            }
            return 0;
        }
        catch (Exception failure) when (IsMistake(failure))
        {
            Console.Error.WriteLine(failure.Message);
            return 1;
        }
    }

    /// <summary>
    /// Whether a step or a file of the content is wrong. The message says what, so nobody needs to know where the
    /// program noticed it.
    /// </summary>
    public static bool IsMistake(Exception failure) =>
        failure is DriverException or ArgumentException or FormatException or ContentException;

    static void Follow(PlayedGame game, IReadOnlyList<string> steps)
    {
        // A recording that begins with the first step includes the title.
        bool hearsTitle = steps is [var first, ..] && first.StartsWith(Record + ":", StringComparison.Ordinal);
        if (hearsTitle) Do(game, steps[0]);
        game.GoHome();
        game.Driver.Patience = Patience;
        foreach (string step in steps.Skip(hearsTitle ? 1 : 0))
        {
            game.Recorder?.Mark(step);
            Do(game, step);
            game.Driver.Wait(Moment);
        }
    }

    static void Do(PlayedGame game, string step)
    {
        if (step.StartsWith('+')) Give(game, step[1..]);
        else if (step == "back") game.Driver.Press(Key.Escape);
        else if (step.Split(':', 2) is [var word, var what] && Steps.TryGetValue(word, out var act)) act(game, what);
        else game.Driver.Tap(step);
    }

    /// <summary>Turns the wheel over the middle of the screen.</summary>
    static void Turn(PlayedGame game, int steps) =>
        game.Driver.Host.Pointers.Queue.TurnWheel(Screen.Size * 0.5f, new Vector2(0f, steps));

    /// <summary>Turns the pages of a story as slowly as somebody who reads them.</summary>
    static void Read(PlayedGame game, int pages)
    {
        const float PageSeconds = 3.5f;
        for (; pages > 0 && SceneObject.FindAnywhere<AdvScene>() != null; pages--)
        {
            game.Driver.Wait(PageSeconds);
            game.Driver.Press(Key.Enter);
        }
    }

    static void Resize(int height) => Screen.Resize(height * 16 / 9, height);

    /// <param name="way">What to drag, and how far to the right and up in pixels: "near_1=40,20".</param>
    static void Drag(PlayedGame game, string way)
    {
        if (way.Split('=', ',') is not [var target, var right, var up])
            throw new ArgumentException($"\"{way}\" is no way; expected one like near_1=40,20");
        game.Driver.Drag(target, new Vector2(Number(right), Number(up)));
    }

    static int Number(string text) => int.Parse(text);

    /// <param name="gift">"all", "team", "quest.10206", or the id of a reward, such as "unit.16" or
    /// "wallet.point.gold=500".</param>
    static void Give(PlayedGame game, string gift)
    {
        if (gift == "all") game.GiveAll();
        else if (gift == "team") PlayedGame.TakeTheStrongest();
        else if (gift.Split('.') is ["quest", var quest]) game.Win(Number(quest));
        else if (gift.Split('=') is [var rid, var count])
            game.Give(rid, Number(count));
        else game.Give(gift);
    }
}
