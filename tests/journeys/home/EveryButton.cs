using kvo.client.flow;
using kvo.client.home;
using kvo.client.net;
using kvo.client.ui;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.home;

/// <summary>
/// Touches every button of a screen, checks the result, and goes back. Each button has to do something, even if only
/// to say that a feature isn't ready; all texts have to be readable, and each press has to make a sound.
/// </summary>
public sealed class EveryButton
{
    const int MostStepsBack = 5;

    /// <summary>The widest possible name of twelve letters.</summary>
    const string LongestName = "鬱蒼龍魔鬱蒼龍魔鬱蒼龍魔";

    // The selected tab, and dots that only change the pictures above them.
    static readonly string[] Silent = ["Footer/Home", "Dots/Source"];

    [Theory, InlineData(null), InlineData("Left/Tiles/Menu"), InlineData("Footer/Quest")]
    public void Answers(string? way)
    {
        using var game = new PlayedGame();
        game.GoHome();
        Assert.True(TouchAll(game, way, mustAnswer: true) > 15);
    }

    /// <summary>A player with the longest name who has everything, nearly as much as possible.</summary>
    [Theory, InlineData(null), InlineData("Left/Tiles/Friends"), InlineData("Footer/Unit"), InlineData("Footer/Story")]
    [InlineData("Footer/Gacha"), InlineData("Footer/Shop"), InlineData("Footer/Mission"), InlineData("Footer/Deck")]
    public void Every_button_leads_to_a_readable_page_even_with_the_longest_texts(string? way)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        ServerAccessManager.Instance.UpdateSocialUserText("player.name", LongestName, null, null);
        game.Driver.WaitUntil(static () => !ServerAccessManager.Instance.IsConnecting, "the name is changed");
        Assert.NotEqual(0, TouchAll(game, way, mustAnswer: false));
    }

    /// <summary>Touches all buttons and returns their number.</summary>
    static int TouchAll(PlayedGame game, string? way, bool mustAnswer)
    {
        var driver = game.Driver;
        var ear = Ear.Open();
        if (way != null) driver.Tap(way);
        driver.Wait(1f);
        var start = Situation();
        string[] buttons = [.. SceneObject.FindAllAnywhere<Button>().Where(static button => button.Interactable)
            .Select(static button => button.Object.Path)
            .Where(static path => !Array.Exists(Silent, path.EndsWith)).Distinct()];

        var faults = new List<string>();
        foreach (var button in buttons)
        {
            if (!mustAnswer && !driver.CanTouch(button)) continue;

            ear.Heard.Clear();
            driver.Tap(button);
            if (mustAnswer) driver.WaitUntil(() => Situation() != start, $"{button} answers");
            driver.Wait(1f);
            if (Situation() != start && ear.Heard.Count == 0) faults.Add($"{button} makes no sound");
            faults.AddRange(driver.FindFaults());
            for (int steps = 0; steps < MostStepsBack && Situation() != start; steps++) StepBack(driver, way);
            driver.WaitUntil(() => Situation() == start, $"there is a way back from {button}");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));
        return buttons.Length;
    }

    /// <summary>Goes back one step towards the first screen.</summary>
    static void StepBack(Driver driver, string? way)
    {
        string[] wanted = ["画面をもどす", "Header/Timer", .. way == null ? Array.Empty<string>() : [way]];
        if (wanted.FirstOrDefault(driver.CanTouch) is { } button) driver.Tap(button);
        else if (WindowPageManager.Instance.IsAnyOpened() || !driver.CanTouch("Footer/Home")) driver.Press(Key.Escape);
        else driver.Tap("Footer/Home");
        driver.Wait(1f);
    }

    /// <summary>
    /// The state that a button can change: the tab, open pages, a short message, the header, or a speaking character.
    /// </summary>
    static (string? Tab, string Pages, bool HasToast, int Shown, bool IsSpeaking) Situation() => (
        SceneObject.FindAnywhere<WindowStateController>()?.Name,
        string.Join(' ', SceneObject.FindAllAnywhere<WindowPage>().Select(static page => page.Name)),
        SceneObject.FindAnywhere<ToastObject>() != null,
        SceneObject.FindAnywhere<cHeader>()?.Object.Children.Count(static part => part.IsActive) ?? 0,
        SceneObject.FindAnywhere<cHomeUnitPlayer>()?.IsVoicePlaying == true);
}
