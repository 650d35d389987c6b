using kvo.client.ui;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.loop;

namespace kvo.journeys.ui;

/// <summary>One game for all tests of a class. It is at its title, with all pages closed.</summary>
public sealed class RunningTitle : IDisposable
{
    readonly PlayedGame m_game = new();

    public RunningTitle() => m_game.GoToTitle();

    public Driver Driver => m_game.Driver;

    /// <summary>Allows warnings and errors until the next test.</summary>
    public void ExpectTrouble() => m_game.ExpectsTrouble = true;

    /// <summary>Restores the state from before the last test.</summary>
    public void Clear()
    {
        Clock.Scale = 1f;
        WindowPageManager.Instance.CloseAllPage();
        WaitUntilCalm();
        // The first click of the next test must not count as the second half of the last one.
        Driver.Wait(LastClick.DoubleClickSeconds);
        m_game.ExpectsTrouble = false;
    }

    /// <summary>Waits until no page opens, closes or moves.</summary>
    public void WaitUntilCalm()
    {
        Driver.Frames(2);
        Driver.WaitUntil(static () => !WindowPageManager.Instance.IsPlayingPage(), "no page moves");
    }

    /// <summary>Creates any popup, which isn't open yet.</summary>
    public WindowPopupPage CreatePopup(string title = "")
    {
        WindowPopupPage? made = null;
        WindowPopupPage.Open(title, "", WindowPopupPage.Layout.Ok, popup => made = popup);
        Driver.WaitUntil(() => made != null, "the popup's template has loaded");
        return made!;
    }

    /// <summary>Saves a picture in "artifacts/pictures/".</summary>
    public void Show(string name) => m_game.Show(name);

    public void Dispose() => m_game.Dispose();
}
