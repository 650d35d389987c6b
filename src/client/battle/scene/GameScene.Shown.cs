using System.Collections;

namespace kvo.client.battle;

/// <summary>Shows what the battle has to wait for. Nothing moves on the field until it is over.</summary>
public sealed partial class GameScene
{
    sealed class Shown : IShown
    {
        public bool IsOver { get; set; }
    }

    /// <summary>Null for something that can't be shown: the battle goes on at once then.</summary>
    internal IShown? Show(Presentation what)
    {
        m_viewBeforeHold ??= View.Position;
        return what switch
        {
            StartPresentation => Show(ShowStart()),
            TalkPresentation talk => Show(ShowTalk(talk)),
            WaitPresentation wait => Show(WaitFrames(wait.Frames)),
            ScrollPresentation scroll => Show(Scroll(scroll)),
            ZoomPresentation zoom => Show(Zoom(zoom)),
            PopupPresentation popup => Show(ShowPopup((eMessage)popup.MessageId)),
            HelpPresentation help => Show(ShowHelp(help.HelpWindowId)),
            _ => null,
        };
    }

    internal void OnHold(bool isHeld)
    {
        if (!isHeld) m_viewBeforeHold = null;
    }

    IShown Show(IEnumerator showing)
    {
        var shown = new Shown();
        StartRoutine(RunToEnd(showing, shown));
        return shown;
    }

    static IEnumerator RunToEnd(IEnumerator showing, Shown shown)
    {
        // The battle goes on even if an error ends the showing.
        try { yield return showing; }
        finally { shown.IsOver = true; }
    }

    static IEnumerator WaitFrames(int frames)
    {
        for (int i = 0; i < frames; i++) yield return null;
    }

    static IEnumerator ShowPopup(eMessage message)
    {
        WindowPage? popup = null;
        yield return WindowPopupPage.Open(cMessageExpand.GetMessage(message), WindowPopupPage.Layout.Ok, page =>
        {
            popup = page;
            page.ComesUnasked = true;
            page.OpenAsDialog();
        });
        yield return UntilClosed(popup);
    }

    IEnumerator ShowHelp(int helpWindowId)
    {
        WindowPage? help = null;
        yield return WindowPageManager.Instance.OpenDialog<WindowPageHelp>(WindowPageHelp.TemplatePath, page =>
        {
            help = page;
            page.ComesUnasked = true;
            page.Setup(helpId: "");
            page.SetHelpWindowId(helpWindowId);
        });
        yield return UntilClosed(help);
        Tutorial.OnHelpClosed();
    }

    /// <summary>Waits until the page is closed, and not at all if it couldn't be opened.</summary>
    static IEnumerator UntilClosed(WindowPage? page)
    {
        while (Life.IsAlive(page)) yield return null;
    }
}
