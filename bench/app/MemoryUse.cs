using kvo.app.workshop;
using kvo.client.battle;
using kvo.client.flow;
using kvo.engine.driver;
using kvo.engine.input;

namespace kvo.bench.app;

/// <summary>
/// How much memory the game's process needs in its window, in real time. The player owns everything, looks at each tab
/// twice and fights twice. Without a graphics card, this includes all textures and what the software renderer needs.
/// </summary>
sealed class MemoryUse : Measurement
{
    static readonly string[] Tabs = ["Unit", "Story", "Gacha", "Shop", "Mission", "Deck", "Quest", "Home"];

    static readonly int[] Quests = [10103, 10206];

    readonly List<Result> m_results = [];

    public override IEnumerable<Result> Run()
    {
        PlayedWindow.Run(1280, 720, Play);
        return m_results;
    }

    void Play(PlayedGame game)
    {
        var driver = game.Driver;
        driver.Patience = 300f;
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        Measure("the home");
        foreach (string tab in Tabs.Concat(Tabs))
        {
            driver.Tap($"Footer/{tab}");
            driver.Wait(2f);
        }
        Measure("all tabs, seen twice");
        foreach (int quest in Quests)
        {
            game.Fight(quest).ChangeGameSpeed(GameScene.GameMaxSpeed);
            game.FightOn(static () => false);
            Measure($"the battle of quest {quest}");
            GoHome(driver);
        }
        // Large textures that aren't visible are released within this time.
        driver.Wait(25f);
        Measure("the home after all that", most: 500);
    }

    static void GoHome(Driver driver)
    {
        driver.WaitFor<WindowPageResultSummary>();
        for (int i = 0; i < 60 && !driver.CanTouch("Footer/Home"); i++)
        {
            // There may be dialogs about a new rank and full storage, and a story.
            if (((string[])["OK", "次へ", "スキップ"]).FirstOrDefault(driver.CanTouch) is { } button) driver.Tap(button);
            else if (SceneObject.FindAnywhere<HomeScene>() != null) driver.Press(Key.Escape);
            driver.Wait(1f);
        }
        driver.Tap("Footer/Home");
        driver.Wait(2f);
    }

    void Measure(string when, double? most = null) =>
        m_results.Add(new Result(when, Environment.WorkingSet / 1e6, "MB", most));
}
