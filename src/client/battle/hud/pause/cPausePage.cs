namespace kvo.client.battle;

/// <summary>
/// The page of a paused battle. The player can go on, start again, give up, or look at the field as it is.
/// </summary>
public sealed class cPausePage : WindowCreatePage
{
    const string RetirePath = "UI/Game/Game_Retire.prefab";
    const string EndlessRetirePath = "UI/Game/Game_EndlessRetire.prefab";

    [Template] SceneObject mRetireButton = null!;
    [Template] SceneObject mRetryButton = null!;

    /// <summary>The parts of the page that hide the field.</summary>
    [Template] SceneObject[] m_restParts = [];

    /// <summary>Leads back from the view of the field to the page.</summary>
    [Template] SceneObject m_returnButton = null!;
    GameScene m_scene = null!;

    /// <summary>Whether the player looks at the field, and the page only shows the way back.</summary>
    public bool IsLooking => m_returnButton.IsActive;

    public void Setup(GameScene scene)
    {
        m_scene = scene;
        mRetireButton.IsActive = GameScene.CanRetire;
        mRetryButton.IsActive = GameScene.CanRetire && !scene.Quest.IsEndless;
        SetBackAction(() =>
        {
            if (IsLooking) OnReturnButton();
            else Close();
            return true;
        });
        // When the help about an enemy closes, the dimmed panel comes back, and would lie over the field.
        AddOnEnableFunction(() =>
        {
            if (IsLooking) Look(isLooking: true);
        });
    }

    public void OnBackButton() => Close();

    public void OnLookButton() => Look(isLooking: true);
    public void OnReturnButton() => Look(isLooking: false);

    public void OnQuestRetire() => WindowPageManager.Instance.OpenDialog<cRetirePage>(
        m_scene.Quest.IsEndless ? EndlessRetirePath : RetirePath, page => page.Setup(m_scene.OnRetire), onlyOnce: true);

    public void OnQuestRetry() => WindowMessagePopupManager.OpenBattleRetry(
        CanvasOrder.TopPopup + 10, m_scene.OnRetry, null);

    void Look(bool isLooking)
    {
        foreach (var part in m_restParts) part.IsActive = !isLooking;
        WindowPageManager.Instance.GetPanelBack(this)?.SetActiveInstant(!isLooking);
        m_returnButton.IsActive = isLooking;
    }
}
