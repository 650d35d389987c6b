namespace kvo.client.battle;

/// <summary>
/// The page after a victory: experience of the player and the units, rewards, and everything else that has to be told.
/// The template's timeline leads through it; its signals call the methods of <c>Show.cs</c> in order.
/// </summary>
public sealed partial class WindowPageResultSummary : WindowCreatePage
{
    const string UNIT_BIND_NAME = "Slot{0}";

    [Template] TextLabel m_gold = null!;
    [Template] ResultUserParamView m_userView = null!;

    /// <summary>Holds the units.</summary>
    [Template] SceneObject m_unit = null!;

    /// <summary>Copied for each unit.</summary>
    [Template] ResultSDParamView m_viewOrigin = null!;
    [Template] SceneObject? m_LevelUpEffect = null;
    [Template] SceneObject? m_delegateField = null;
    [Template] TextLabel? m_delegateNum = null;
    [Template] SceneObject m_starField = null!;

    /// <summary>The stars of the battle, each beside what it asked for.</summary>
    [Template] QuestStar[] m_stars = [];
    [Template] ResultTrainingParamView? m_trainingView = null;
    [Template] TimelinePlayer m_animation = null!;
    [Template] Button m_skipButton = null!;

    /// <summary>Leads on. It appears together with the buttons that play the quest again.</summary>
    [Template] Button m_nextButton = null!;
    [Template] Button m_againButton = null!;
    [Template] Button m_delegateButton = null!;

    readonly List<ResultSDParamView> m_units = [];
    cResultData m_data = null!;
    eMessage? m_popupMessage;
    Action m_onCloseAction = null!;

    /// <summary>Whether the player still has to be told that there was no room for all rewards.</summary>
    bool m_isOverfull;
    Action<bool> m_onAgain = null!;
    Action m_onDelegate = null!;

    public void Setup(cResultData data, eMessage? popupMessage, Action onCloseAction)
    {
        (m_data, m_popupMessage) = (data, popupMessage);
        m_onCloseAction = onCloseAction;
        m_isOverfull = data.IsMaxWalletReward();
        SetBackAction(() =>
        {
            if (m_nextButton.Interactable) OnDecideButton();
            return true;
        });

        m_userView.Setup(data.BeforeExpModule.exp, UserData.Instance.ExpModule.exp);
        m_gold.Text = data.Res.gold.ToString("N0");
        cObjUtl.SetActiveExpand(m_trainingView, data.IsTrainingEvent);
        m_trainingView?.Setup(data.TrainingEventRank);
        DrawResultTitle(data.TryNum);
        // Units that play alone win no stars.
        m_starField.IsActive = data.CallType != eResultPagePrefabData.Delegate;
        QuestStar.Show(m_stars, BattleStars.Count);
        if (HasSkillRewards) SetupSkillReward();
        else SetupRewards();
        // Figures and animations need an open page.
        AddStartOpenFunction(SetupViewUnits);
        AddFinishOpenFunction(m_animation.Play);
    }

    /// <summary>
    /// Sets up the two ways into the same quest: a battle, or the units alone, where that is allowed.
    /// </summary>
    /// <param name="again">Called with true when the run costs what the quest costs.</param>
    public void SetupAgain(Action<bool> again, Action delegateAgain)
    {
        (m_onAgain, m_onDelegate) = (again, delegateAgain);
        bool isFree = TutorialManager.Instance.IsEndTutorial;
        bool isDelegated = m_data.CallType == eResultPagePrefabData.Delegate;
        m_againButton.Object.IsActive = isFree && !isDelegated;
        m_delegateButton.Object.IsActive = isFree && isDelegated;
        SetWaysOpen(false);
    }

    public void OnAgainButton() => WarnOnce(() => m_onAgain(true));
    public void OnDelegateButton() => WarnOnce(m_onDelegate);

    /// <summary>Leads home, or wherever whoever opened the results wants to go.</summary>
    public void OnDecideButton()
    {
        foreach (var unit in m_units) unit.OnClose();
        WarnOnce(m_onCloseAction, Close);
    }

    void SetWaysOpen(bool isOpen) =>
        m_nextButton.Interactable = m_againButton.Interactable = m_delegateButton.Interactable = isOpen;

    /// <summary>Before the player goes anywhere, a warning says that there was no room for all rewards.</summary>
    /// <param name="shown">Called when the warning is open.</param>
    void WarnOnce(Action goOn, Action? shown = null)
    {
        if (!m_isOverfull)
        {
            goOn();
            return;
        }
        WindowMessagePopupManager.OpenItemMaxWarning(CanvasOrder.WholeScreen, goOn, popup =>
        {
            // After a second click while it loaded, there are two.
            if (!m_isOverfull)
            {
                popup.Object.Destroy();
                return;
            }
            m_isOverfull = false;
            popup.SetBackAction(() =>
            {
                popup.OnDecideButton();
                return true;
            });
            WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack,
                WindowPageController.ParentType.Main, immediately: true);
            shown?.Invoke();
        });
    }

    void SetupViewUnits()
    {
        var after = UserData.Instance.GetPossUnitsFromInvIds(m_data.Deck.GetSlots()) ?? [];
        for (int i = 0; i < Math.Min(after.Count, m_data.BeforeUnits.Count); i++)
        {
            var view = m_viewOrigin.Object.Copy(m_unit).Get<ResultSDParamView>()!;
            view.Object.IsActive = true;
            view.Setup(m_data.BeforeUnits[i], after[i], m_LevelUpEffect);
            cTimelineUtl.Bind(m_animation, string.Format(UNIT_BIND_NAME, i + 1), view.Object);
            m_units.Add(view);
        }
    }

    void DrawResultTitle(long num)
    {
        if (m_delegateField == null || m_delegateNum == null) return;

        m_delegateField.IsActive = m_data.CallType == eResultPagePrefabData.Delegate;
        cTextUtl.SetText(m_delegateNum, num);
    }
}
