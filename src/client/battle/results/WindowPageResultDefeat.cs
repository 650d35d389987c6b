namespace kvo.client.battle;

/// <summary>The page after a defeat: advice, and ways to become stronger.</summary>
public sealed class WindowPageResultDefeat : WindowCreatePage
{
    /// <summary>Advice is given for this many kinds of enemies at most.</summary>
    const int MostFoes = 3;

    [Template] StandingPicture? m_unitView = null;
    [Template] int m_unitViewOrder;

    [Template] TextLabel m_title = null!;
    [Template] TextLabel m_text = null!;

    /// <summary>The page of advice for a player who was too slow.</summary>
    [Template] SceneObject m_timeAdvice = null!;

    /// <summary>Holds the pages of advice.</summary>
    [Template] SceneObject m_adviceImageList = null!;

    /// <summary>Copied for each kind of enemy who came through.</summary>
    [Template] FoeAdvice m_foeAdvice = null!;
    [Template] Carousel m_carousel = null!;
    [Template] SceneObject m_reinforce = null!;
    [Template] SceneObject m_retry = null!;
    [Template] SceneObject m_decide = null!;

    /// <summary>The only button during the tutorial: it starts the same battle again, without its story.</summary>
    [Template] SceneObject m_learnAgain = null!;
    Action m_onFinishButton = null!;

    public void Setup(eMessage? messagePopup, Action onFinishButton)
    {
        m_onFinishButton = onFinishButton;
        bool isLearning = !TutorialManager.Instance.IsEndTutorial;
        SetBackAction(() =>
        {
            if (isLearning) OnLearnAgainButton();
            else OnDecideButton();
            return true;
        });
        AddStartOpenFunction(() =>
        {
            ShowGuide();
            StartRoutine(WindowPageHelp.LoadHelp(ShowAdvice));
            if (messagePopup is { } message) CanvasManager.Instance.StartRoutine(ResultMessage.Show(message));
        });
        m_reinforce.IsActive = m_retry.IsActive = m_decide.IsActive = !isLearning;
        m_learnAgain.IsActive = isLearning;
    }

    public void OnDecideButton() => m_onFinishButton();

    public void OnReinforceUnitButton()
    {
        HomeScene.BackHomeData =
            new UnitStateController.StateCmd(UnitStateController.MainState.Reinforce, data: null, openDetail: false);
        OnDecideButton();
    }

    public void OnLearnAgainButton()
    {
        if (QuestCondition.HasStamina(LastQuest, runs: 1, OnLearnAgainButton)) Retry();
    }

    public void OnRetryButton() => QuestAgain.Ask(LastQuest, isStamina: true, Retry, OnDecideButton);

    static QuestData LastQuest => QuestDataBase.Instance.GetDataFromId(GameScene.GetPlayBattleData.QuestId);

    /// <summary>
    /// The page stays open until the server has opened the new battle. If that fails, the player can still choose
    /// another way.
    /// </summary>
    static void Retry() =>
        GameScene.StartQuest(LastQuest.Id, GameScene.GetPlayBattleData.PlayScenario, isAgain: true);

    void ShowGuide() => m_unitView?.Show(Guide.ResourceId, orderInLayer: m_unitViewOrder);

    /// <summary>
    /// A player who was too slow, or whose lamp went out with a guest, is told so first. Then come the enemies who came
    /// through most often, and what helps against all.
    /// </summary>
    void ShowAdvice(cHelpWindowDataTable? helps)
    {
        var scene = (GameScene)SceneChanger.Instance.GetNowScene();
        SceneObject[] late = [];
        if (scene.Battle!.IsLostByTime)
        {
            late = [m_timeAdvice];
            var timeUp = cMessageExpand.GetMessage(eMessage.DEFEAT_TIME_UP);
            (m_title.Text, m_text.Text) = (timeUp.title, timeUp.message);
        }
        else if (scene.Battle.FallenGuest is { } guest)
            m_text.Text = cMessageExpand.GetText(eMessage.DEFEAT_GUEST, guest.PlayerData.Name);
        var foes = scene.Breakthroughs.GroupBy(static foe => foe.Id)
            .OrderByDescending(static kind => kind.Count()).Take(MostFoes)
            .Select(kind => MakeAdvice(kind.First(), kind.Count(), helps)).OfType<SceneObject>();
        SceneObject[] advice = [.. late, .. foes, .. m_adviceImageList.Children];
        foreach (var page in advice) page.IsActive = true;
        m_carousel.Setup(advice);
    }

    SceneObject? MakeAdvice(EnemyData foe, int count, cHelpWindowDataTable? helps)
    {
        if (helps?.GetRecord(foe.HelpWindowId) is not { } help) return null;

        var advice = m_foeAdvice.Object.Copy(m_foeAdvice.Object.Parent);
        advice.Get<FoeAdvice>()!.Setup(foe, count, help);
        return advice;
    }
}
