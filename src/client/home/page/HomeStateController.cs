using System.Collections;

namespace kvo.client.home;

/// <summary>
/// The first page of the home, with a unit and everything that is new. Its other files hold the entry (<c>.Entry</c>),
/// what is shown after that (<c>.AfterEntry</c>), marks and buttons that come and go (<c>.Marks</c>), and the actions
/// of the buttons (<c>.Buttons</c>).
/// </summary>
public sealed partial class HomeStateController : WindowStateController
{
    /// <summary>A page that opens at once on arrival.</summary>
    public enum AddState { None = 0, OpenProfile = 1, OpenBattleLog = 2 }

    public sealed class StateCmd(
        AddState homeAddState = AddState.None) : WindowStateManager.SceneStateCmd(eHomeStateData.Home)
    {
        public AddState HomeAddState => homeAddState;
    }

    [Template] cHomeUnitPlayer m_homeUnit = null!;
    [Template] SceneObject m_homeLeftMenu = null!;
    [Template] SceneObject m_homeRightMenu = null!;
    [Template] SceneObject m_showUiButton = null!;

    /// <summary>Hides the unit behind pages. It goes on speaking.</summary>
    [Template] FadeGroup m_homeUnitFade = null!;
    Routine? m_showing;

    /// <summary>Whether the player comes home for the first time on this game day.</summary>
    bool m_isNewDay;

    public override void ActUpdate() => m_homeUnit.ActUpdate();

    public override void ActSetActiveUI(bool active)
    {
        m_showing?.Stop();
        if (active) m_showing = CanvasManager.Instance.StartRoutine(ShowAgain());
        else ShowParts(hasMenus: false, hasFigure: WindowPageManager.Instance.FrontPage == null);
    }

    public override void ActSubFunction(WindowStateManager.SceneStateCmd command)
    {
        // The login bonus of a new day would be hidden behind the page.
        bool isNewDay = m_isNewDay;
        m_isNewDay = false;
        if (isNewDay || command is not StateCmd home) return;

        if (home.HomeAddState == AddState.OpenBattleLog) OnBattleLogButton();
        if (home.HomeAddState == AddState.OpenProfile) OnProfileButton();
    }

    protected override void ActLoadingInitialize()
    {
        OnNoticeOpenEnd = ShowNoticeNum;
        OnPresentOpenEnd = ShowPresentBox;
        FollowBingo();
    }

    protected override IEnumerator ActLoadingResources() => ServerAccessManager.Instance.Connecting();

    /// <summary>
    /// Waits until a page that comes back to the front covers everything, because the home would show through it.
    /// </summary>
    IEnumerator ShowAgain()
    {
        while (WindowPageManager.Instance.FrontPage != null && WindowPageManager.Instance.IsPlayingPage())
            yield return null;
        if (IsAlive) ShowParts(hasMenus: true, hasFigure: true);
    }

    void ShowParts(bool hasMenus, bool hasFigure)
    {
        m_homeLeftMenu.IsActive = m_homeRightMenu.IsActive = hasMenus;
        m_showUiButton.IsActive = hasFigure && !hasMenus;
        m_homeUnitFade.Alpha = hasFigure ? 1f : 0f;
    }

    protected override IEnumerator ActLoadingEnd() => m_homeUnit.PageClose();
}
