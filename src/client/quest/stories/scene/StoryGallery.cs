namespace kvo.client.quest;

/// <summary>Scenes that were read to their end on this machine, by chapters, to read them again.</summary>
public sealed class StoryGallery : StoryListBase
{
    const string ScenesPath = "ScenarioChapter/list.chapter/list.chapter.asset";

    [Template] RendanScenarioMain m_main = null!;

    /// <summary>A chapter: its title, and a place for its scenes. Copied for each chapter.</summary>
    [Template] SceneObject m_chapter = null!;

    /// <summary>Shown while there is no scene to read.</summary>
    [Template] SceneObject m_empty = null!;

    /// <summary>
    /// The names of the scenes that were read. An older version kept their titles as well, under another number.
    /// </summary>
    static List<string> Told =>
        cSaveUtl.Load<List<string>>(cSaveUtl.SaveKind.StoriesTold)
            ?? [.. (cSaveUtl.Load<Dictionary<string, string>>(cSaveUtl.SaveKind.StoryGallery) ?? []).Keys];

    /// <summary>Calls back with the list of all scenes, and not at all if it can't be loaded.</summary>
    internal static void LoadScenes(Action<oRendanScenarioList> loaded) =>
        GeneralResourceLoader.Instance.LoadAssetAsync<oRendanScenarioList>(ScenesPath, scenes =>
        {
            if (scenes != null) loaded(scenes);
        });

    internal static void Remember(string scene)
    {
        var told = Told;
        if (told.Contains(scene)) return;

        told.Add(scene);
        cSaveUtl.Save(told, cSaveUtl.SaveKind.StoriesTold);
    }

    public void Open()
    {
        m_empty.IsActive = false;
        Show();
        LoadScenes(ShowScenes);
    }

    void ShowScenes(oRendanScenarioList scenes)
    {
        if (!IsAlive) return;

        Clear();
        var told = Told;
        foreach (var chapter in scenes.ScnList
            .Where(scene => told.Contains(scene.Key) && !AdvScene.IsRestricted(scene.Key))
            .GroupBy(static scene => scene.m_chapter))
        {
            var shown = Copy(m_chapter);
            shown.Find<TextLabel>("Title")!.Text = chapter.Key;
            foreach (var scene in chapter)
                Add(() => m_main.OpenSceneGallery(scene.Key), shown.Find("Scenes"))
                    .Find<TextLabel>("Label")!.Text = scene.m_label;
        }
        m_empty.IsActive = IsEmpty;
    }
}
