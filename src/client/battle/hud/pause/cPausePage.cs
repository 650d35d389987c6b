namespace kvo.client.battle;

/// <summary>The battle rests. The player goes on, begins it again or gives it up.</summary>
public sealed class cPausePage : WindowCreatePage
{
    const string RetirePath = "UI/Game/Game_Retire.prefab";
    const string EndlessRetirePath = "UI/Game/Game_EndlessRetire.prefab";

    [Template] SceneObject mRetireButton = null!;
    [Template] SceneObject mRetryButton = null!;
    GameScene m_scene = null!;

    public void Setup(GameScene scene)
    {
        m_scene = scene;
        mRetireButton.IsActive = GameScene.CanRetire;
        mRetryButton.IsActive = GameScene.CanRetire && !scene.Quest.IsEndless;
    }

    public void OnBackButton() => Close();

    public void OnQuestRetire() => WindowPageManager.Instance.OpenDialog<cRetirePage>(
        m_scene.Quest.IsEndless ? EndlessRetirePath : RetirePath, page => page.Setup(m_scene.OnRetire), onlyOnce: true);

    public void OnQuestRetry() => WindowMessagePopupManager.OpenBattleRetry(
        CanvasOrder.TopPopup + 10, m_scene.OnRetry, null);
}
