using kvo.client.ui;
using kvo.engine.driver;
using kvo.engine.loop;

namespace kvo.journeys.ui;

/// <summary>One game for a whole class of tests. It stands at its title, whose pages have closed.</summary>
public sealed class RunningTitle : IDisposable
{
    readonly PlayedGame m_game = new();

    public RunningTitle() => m_game.GoToTitle();

    public Driver Driver => m_game.Driver;

    /// <summary>Until the next test.</summary>
    public void ExpectTrouble() => m_game.ExpectsTrouble = true;

    /// <summary>As it was before the last test.</summary>
    public void Clear()
    {
        Clock.Scale = 1f;
        WindowPageManager.Instance.CloseAllPage();
        WaitUntilCalm();
        m_game.ExpectsTrouble = false;
    }

    /// <summary>Until no page opens, closes or moves.</summary>
    public void WaitUntilCalm()
    {
        Driver.Frames(2);
        Driver.WaitUntil(static () => !WindowPageManager.Instance.IsPlayingPage(), "no page moves");
    }

    /// <summary>Any popup; it isn't open yet.</summary>
    public WindowPopupPage CreatePopup(string title = "")
    {
        WindowPopupPage? made = null;
        WindowPopupPage.Open(title, "", WindowPopupPage.Layout.Ok, popup => made = popup);
        Driver.WaitUntil(() => made != null, "the popup's template has loaded");
        return made!;
    }

    /// <summary>A picture that stays in "artifacts/pictures/".</summary>
    public void Show(string name) => m_game.Show(name);

    public void Dispose() => m_game.Dispose();
}
