/*
 * Shows how a recorded battle ended. Open gives an endless quest its own page, which receives
 * onClose directly; other quests get this page. After a victory, Begin also loads an animation
 * that lies in front of the page and removes itself.
 */
namespace kvo.client.battle;

/// <summary>The page after a recorded battle.</summary>
public sealed class WindowPageResultReplay : Component
{
    const string TemplatePath = "UI/Result/Result_Replay.prefab";

    Action m_onClose = null!;

    /// <summary>Nothing can be pressed until everything has appeared.</summary>
    public static void Open(QuestData questData, bool victory, int bossKillCount, Action onClose)
    {
        if (questData.IsEndless)
            Load<WindowPageResultEndlessVictory>(eResultPagePrefabData.EndlessVictory.GetPrefabPath(), onClose,
                page => page.Setup(bossKillCount, questData.EndlessMaxKillCount, popupMessage: null, onClose));
        else Load<WindowPageResultReplay>(TemplatePath, onClose, page => page.Begin(questData, victory, onClose));
    }

    public void OnClose() => m_onClose();

    void Begin(QuestData quest, bool victory, Action onClose)
    {
        // Stored before anything else loads, so OnClose works after a defeat and when the
        // animation is missing.
        m_onClose = onClose;
        if (!victory) return;

        // The animations get empty callbacks because this page is already open beneath them and no
        // summary follows.
        if (quest.IsTrainingEvent)
            Load<WindowPageResultTrainingEventVictory>(eResultPagePrefabData.TrainingEventVictory.GetPrefabPath(),
                onMissing: null, static page => page.Setup(static () => { }));
        else
            Load<WindowPageResultVictory>(eResultPagePrefabData.Victory.GetPrefabPath(),
                onMissing: null, static page => page.Setup(showAnimation: true, static () => { }));
    }

    /// <summary>
    /// If the template is missing, onMissing takes the place of the page: Open passes onClose, so
    /// the viewer still gets on, while Begin passes null and merely skips the animation.
    /// </summary>
    static void Load<T>(string path, Action? onMissing, Action<T> callback) where T : Component =>
        ResultAnimation.Load(path, template =>
        {
            if (template != null)
                callback(template.Copy(SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.Main)).Get<T>()!);
            else onMissing?.Invoke();
        });
}
