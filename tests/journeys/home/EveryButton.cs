using kvo.client.flow;
using kvo.client.home;
using kvo.client.ui;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.home;

/// <summary>A button that does nothing looks broken, also when what it leads to isn't built.</summary>
public sealed class EveryButton
{
    const int MostStepsBack = 5;

    // The tab that is lit already, and dots, which only turn the pictures above them.
    static readonly string[] Silent = ["Footer/Home", "Dots/Source"];

    [Fact]
    public void Answers_at_home() => AssertAnswers();

    [Fact]
    public void Answers_in_the_menu() => AssertAnswers("Left/Tiles/Menu");

    [Fact]
    public void Answers_at_the_quest_entrance() => AssertAnswers("Footer/Quest");

    static void AssertAnswers(string? way = null)
    {
        using var game = new PlayedGame();
        game.GoHome();
        var driver = game.Driver;
        if (way != null) driver.Tap(way);
        driver.Wait(1f);
        var start = Situation();
        string[] buttons = [.. SceneObject.FindAllAnywhere<Button>().Where(static button => button.Interactable)
            .Select(static button => button.Object.Path)
            .Where(static path => !Array.Exists(Silent, path.EndsWith)).Distinct()];
        Assert.True(buttons.Length > 15, string.Join(", ", buttons));

        foreach (var button in buttons)
        {
            driver.Tap(button);
            driver.WaitUntil(() => Situation() != start, $"{button} answers");
            driver.Wait(1f);
            for (int steps = 0; steps < MostStepsBack && Situation() != start; steps++) StepBack(driver, way);
            driver.WaitUntil(() => Situation() == start, $"there is a way back from {button}");
        }
    }

    /// <summary>One step of somebody who wants to be where he was.</summary>
    static void StepBack(Driver driver, string? way)
    {
        string[] wanted = ["画面をもどす", "Header/Timer", .. way == null ? Array.Empty<string>() : [way]];
        if (wanted.FirstOrDefault(driver.CanTouch) is { } button) driver.Tap(button);
        else if (WindowPageManager.Instance.IsAnyOpened() || !driver.CanTouch("Footer/Home")) driver.Press(Key.Escape);
        else driver.Tap("Footer/Home");
        driver.Wait(1f);
    }

    /// <summary>
    /// What an answer changes: the tab, open pages, a line that says that it isn't ready, what the header shows,
    /// somebody who speaks.
    /// </summary>
    static (string? Tab, string Pages, bool HasToast, int Shown, bool IsSpeaking) Situation() => (
        SceneObject.FindAnywhere<WindowStateController>()?.Name,
        string.Join(' ', SceneObject.FindAllAnywhere<WindowPage>().Select(static page => page.Name)),
        SceneObject.FindAnywhere<ToastObject>() != null,
        SceneObject.FindAnywhere<cHeader>()?.Object.Children.Count(static part => part.IsActive) ?? 0,
        SceneObject.FindAnywhere<cHomeUnitPlayer>()?.IsVoicePlaying == true);
}
