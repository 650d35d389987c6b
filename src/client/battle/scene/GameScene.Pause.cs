namespace kvo.client.battle;

/// <summary>Stopping a battle, beginning it again and giving it up. None of this is told to the server.</summary>
public sealed partial class GameScene
{
    const string PausePath = "UI/Game/Game_Pause.prefab";
    const string ReplayPausePath = "UI/Game/Game_ReplayPause.prefab";
    const string LeavePath = "UI/Game/Game_Leave.prefab";

    /// <summary>Whether the player can't see the battle, or can see it and does something else.</summary>
    bool m_isAway;

    /// <summary>The question that stands between the player and the end of his game.</summary>
    cRetirePage? m_leavePage;

    /// <summary>The tutorial has to be played to its end.</summary>
    public static bool CanRetire => TutorialManager.Instance.IsEndTutorial;

    /// <summary>
    /// The player plans while the battle rests: he may move the map and ask who an enemy is, but he commands nobody.
    /// </summary>
    internal bool IsLookedAt { get; set; }

    /// <summary>Until its end a battle can only be paused.</summary>
    public override bool HasSafeWayBack => !m_isFinished && Battle is { Loop.Phase: eGamePhase.Main };

    public void OnMenuButton()
    {
        // From the field back to the pause page.
        if (IsLookedAt) WindowPageManager.Instance.BackAction();
        if (!IsFighting) return;

        CancelSelection();
        Battle!.Suspend();
        if (IsReplay) OpenPause<cReplayPausePage>(ReplayPausePath, page => page.Setup(this));
        else OpenPause<cPausePage>(PausePath, page => page.Setup(this));
    }

    protected override void ActOnApplicationPause(bool pause) => m_isAway = pause;

    /// <summary>Recorded battles can be watched beside other work.</summary>
    protected override void ActOnApplicationFocus(bool hasFocus)
    {
        if (!IsReplay) m_isAway = !hasFocus;
    }

    protected override bool ActOnApplicationClose()
    {
        if (Battle == null || IsReplay || m_isFinished) return false;
        if (Life.IsAlive(m_leavePage)) return true;

        WindowPageManager.Instance.OpenDialog<cRetirePage>(LeavePath, page =>
        {
            m_leavePage = page;
            page.Setup(Global.ApplicationQuit);
        });
        return true;
    }

    /// <summary>The player finds the pause page when he is back. What was being shown is shown to its end.</summary>
    void RestWhileAway()
    {
        if (m_isAway) OnMenuButton();
    }

    public void OnRetire()
    {
        if (!EndOnce()) return;

        UserData.Instance.FriendState.ClearNotFollowingFriends();
        DeckDataUtil.PlayVoiceAtRandom(BattleTeam.SelectedDeck, eVoiceType.Lose, null);
        GoHome(eGamePhase.None);
    }

    public void OnRetry()
    {
        if (EndOnce()) StartRoutine(LeaveWhenPossible(Retry));
    }

    public void OnReplayFinish()
    {
        if (EndOnce()) GoHome(eGamePhase.None);
    }

    protected override bool ActOnBackFunction()
    {
        if (Tutorial.IsCovered || WindowPageManager.Instance.BackAction()) return true;
        if (!IsFighting) return false;

        OnMenuButton();
        return true;
    }

    /// <summary>However the page goes, or if it never comes: the battle goes on.</summary>
    void OpenPause<T>(string path, Action<T> setup) where T : WindowCreatePage
    {
        var battle = Battle!;
        WindowPageManager.Instance.OpenDialog<T>(path, page =>
        {
            setup(page);
            page.AddFinishCloseFunction(battle.Resume);
        }, onlyOnce: true, dropped: battle.Resume);
    }
}
