using System.Collections;

namespace kvo.client.battle;

/// <summary>
/// Pausing a battle, starting it again, and giving it up. The server only hears of the last, because it gives back the
/// price of battles that were lost with the connection or the game.
/// </summary>
public sealed partial class GameScene
{
    const string PausePath = "UI/Game/Game_Pause.prefab";
    const string ReplayPausePath = "UI/Game/Game_ReplayPause.prefab";
    const string LeavePath = "UI/Game/Game_Leave.prefab";

    /// <summary>Whether the game's window is hidden or another program is in front.</summary>
    bool m_isAway;

    /// <summary>
    /// The question that is asked before the player closes the game. It lies above everything, also above stories
    /// and lessons.
    /// </summary>
    cRetirePage? m_leavePage;

    /// <summary>The player can't give up battles of the tutorial.</summary>
    public static bool CanRetire => TutorialManager.Instance.IsEndTutorial;

    /// <summary>
    /// Whether the player looks at the field of a paused battle. The map can be moved and enemies can be tapped, but
    /// no commands are given.
    /// </summary>
    internal bool IsLookedAt => WindowPageManager.Instance.FrontPage is cPausePage { IsLooking: true };

    /// <summary>The back button pauses the battle. Above the results it closes what they explain.</summary>
    public override bool HasSafeWayBack =>
        !m_isFinished && Battle is { Loop.Phase: eGamePhase.Main }
            || WindowPageManager.Instance.FrontPage is WindowPageHelp or WindowSimpleDetailPage;

    /// <summary>The results of a recorded battle, or of one without end.</summary>
    public override SceneObject? LooseResults => m_isFinished
        ? Object.GetBelow<WindowPageResultReplay>()?.Object ?? Object.GetBelow<WindowPageResultEndlessVictory>()?.Object
        : null;

    public void OnMenuButton()
    {
        // Leads from the view of the field back to the pause page.
        if (IsLookedAt) WindowPageManager.Instance.BackAction();
        if (!IsFighting) return;

        CancelSelection();
        if (IsReplay) OpenAtRest<cReplayPausePage>(ReplayPausePath, page => page.Setup(this));
        else OpenAtRest<cPausePage>(PausePath, page => page.Setup(this));
    }

    public void OnRetire()
    {
        if (!EndOnce()) return;

        UserData.Instance.FriendState.ClearNotFollowingFriends();
        DeckDataUtil.PlayVoiceAtRandom(BattleTeam.SelectedDeck, eVoiceType.Lose, null);
        GoHome(eGamePhase.None);
        TellGivenUp();
    }

    public void OnRetry()
    {
        if (EndOnce()) StartRoutine(LeaveWhenPossible(Retry));
    }

    public void OnReplayFinish()
    {
        if (EndOnce()) GoHome(eGamePhase.None);
    }

    protected override void ActOnApplicationPause(bool pause) => m_isAway = pause;

    /// <summary>Recordings go on when another window is in front.</summary>
    protected override void ActOnApplicationFocus(bool hasFocus)
    {
        if (!IsReplay) m_isAway = !hasFocus;
    }

    /// <summary>
    /// Asks whether to close the game, because the battle ends with it. Before it has begun, nothing is lost: the next
    /// login gives its price back.
    /// </summary>
    protected override bool ActOnApplicationClose()
    {
        if (Battle == null || IsReplay || m_isFinished && !m_isReporting) return false;
        // The question may lie above another page of its class, which asks whether to give up.
        if (!Life.IsAlive(m_leavePage))
            WindowPageManager.Instance.OpenDialog<cRetirePage>(LeavePath, page =>
            {
                m_leavePage = page;
                page.AddFinishCloseFunction(Rest());
                page.Setup(() => StartRoutine(GiveUpAndQuit()));
            }, order: CanvasOrder.AboveCovers);
        return true;
    }

    static IEnumerator GiveUpAndQuit()
    {
        // If the server is in trouble, the game closes all the same.
        if (!ServerAccessManager.Instance.IsConnecting) yield return TellGivenUp();
        Global.ApplicationQuit();
    }

    /// <summary>
    /// Tells the server that the player has left the battle. It doesn't wait for the home, because the game may be
    /// closed before that appears.
    /// </summary>
    static Routine? TellGivenUp() => ServerAccessManager.Instance.VisitHome(null, null, ignoreError: true);

    protected override bool ActOnBackFunction()
    {
        if (Tutorial.IsCovered || WindowPageManager.Instance.BackAction()) return true;
        if (IsFighting) OnMenuButton();
        else if (Object.GetBelow<WindowPageResultReplay>() is { } end) end.OnClose();
        else if (Object.GetBelow<WindowPageResultEndlessVictory>() is { } endless) endless.OnNextButton();
        else return false;
        return true;
    }

    /// <summary>Pauses the battle while the player is away. Whatever was being shown before ends first.</summary>
    void RestWhileAway()
    {
        if (m_isAway && IsFighting) OnMenuButton();
    }

    /// <summary>
    /// Opens a page above the battle, which goes on whichever way the page closes, and also if it can't be opened.
    /// </summary>
    internal void OpenAtRest<T>(string path, Action<T> setup) where T : WindowCreatePage
    {
        var goOn = Rest();
        WindowPageManager.Instance.OpenDialog<T>(path, page =>
        {
            setup(page);
            page.AddFinishCloseFunction(goOn);
        }, onlyOnce: true, dropped: goOn);
    }
}
