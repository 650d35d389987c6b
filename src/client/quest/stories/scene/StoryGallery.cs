using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>The scenes that were told to their end on this machine, to be told again.</summary>
public sealed class StoryGallery : StoryWindowBase
{
    [Template] RendanScenarioMain m_main = null!;

    /// <summary>Shows while there is no scene.</summary>
    [Template] SceneObject m_empty = null!;

    /// <summary>The titles of the scenes by their names.</summary>
    static Dictionary<string, string> Told =>
        cSaveUtl.Load<Dictionary<string, string>>(cSaveUtl.SaveKind.StoryGallery) ?? [];

    internal static void Remember(ScenarioBook book)
    {
        var told = Told;
        if (told.TryAdd(book.label, book.title)) cSaveUtl.Save(told, cSaveUtl.SaveKind.StoryGallery);
    }

    public void Open()
    {
        var scenes = Told.Where(static scene => !AdvScene.IsRestricted(scene.Key)).ToList();
        m_empty.IsActive = scenes.Count == 0;
        Show(scenes.Select(scene => (scene.Value, (Action)(() => m_main.OpenSceneGallery(scene.Key)))));
    }
}
