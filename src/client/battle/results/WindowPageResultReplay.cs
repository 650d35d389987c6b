namespace kvo.client.battle;

/// <summary>The page after a recorded battle.</summary>
public sealed class WindowPageResultReplay : Component
{
    const string TemplatePath = "UI/Result/Result_Replay.prefab";

    Action m_onClose = null!;

    /// <summary>Nothing can be pressed until everything has appeared.</summary>
    public static void Open(QuestData questData, bool victory, int bossKillCount, Action onClose)
    {
        SetCover(true);
        if (questData.IsEndless)
            Load<WindowPageResultEndlessVictory>(eResultPagePrefabData.EndlessVictory.GetPrefabPath(), Leave, page =>
            {
                GiveCoverBack();
                page.Setup(bossKillCount, questData.EndlessMaxKillCount, popupMessage: null, onClose);
            });
        else Load<WindowPageResultReplay>(TemplatePath, Leave, page => page.Begin(questData, victory, onClose));

        void Leave()
        {
            GiveCoverBack();
            onClose();
        }
    }

    public void OnClose() => m_onClose();

    void Begin(QuestData quest, bool victory, Action onClose)
    {
        m_onClose = onClose;
        if (!victory) GiveCoverBack();
        else if (quest.IsTrainingEvent)
            Load<WindowPageResultTrainingEventVictory>(eResultPagePrefabData.TrainingEventVictory.GetPrefabPath(),
                GiveCoverBack, static page => page.Setup(GiveCoverBack));
        else
            Load<WindowPageResultVictory>(eResultPagePrefabData.Victory.GetPrefabPath(),
                GiveCoverBack, static page => page.Setup(showAnimation: true, GiveCoverBack));
    }

    static void Load<T>(string path, Action onMissing, Action<T> callback) where T : Component =>
        GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(path, template =>
        {
            if (template != null)
                callback(template.Copy(SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.Main)).Get<T>()!);
            else onMissing();
        });

    static void GiveCoverBack() => SetCover(false);
    static void SetCover(bool isUp) =>
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, isUp);
}
