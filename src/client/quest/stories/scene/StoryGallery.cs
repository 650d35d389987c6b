using kvo.engine.scenario;
using kvo.engine.text;

namespace kvo.client.quest;

/// <summary>The scenes that were told to their end on this machine, to be told again.</summary>
public sealed class StoryGallery : Component
{
    [Template] ScenarioEngine m_engine = null!;
    [Template] RendanScenarioMain m_main = null!;
    [Template] ScrollView m_scroll = null!;

    /// <summary>A scene to copy from.</summary>
    [Template] Button m_scene = null!;

    /// <summary>Shows while there is no scene.</summary>
    [Template] SceneObject m_empty = null!;

    readonly List<SceneObject> m_shown = [];

    /// <summary>The titles of the scenes by their names.</summary>
    static Dictionary<string, string> Told =>
        cSaveUtl.Load<Dictionary<string, string>>(cSaveUtl.SaveKind.StoryGallery) ?? [];

    internal static void Remember(ScenarioBook book)
    {
        var told = Told;
        if (told.TryAdd(book.label, book.title)) cSaveUtl.Save(told, cSaveUtl.SaveKind.StoryGallery);
    }

    /// <summary>Shows the scenes; the present one waits meanwhile.</summary>
    public void Open()
    {
        m_engine.IsPaused = true;
        m_engine.Config.IsSkip = false;
        foreach (var scene in m_shown) scene.Destroy();
        m_shown.Clear();
        foreach (var (name, title) in Told.Where(static scene => !AdvScene.IsRestricted(scene.Key))) Add(name, title);
        m_empty.IsActive = m_shown.Count == 0;
        Object.IsActive = true;
    }

    public void Back()
    {
        Object.IsActive = false;
        m_engine.IsPaused = false;
    }

    void Add(string name, string title)
    {
        var made = m_scene.Object.Copy(m_scroll.Content.Object);
        made.IsActive = true;
        made.Find<TextLabel>("Label")!.Text = title;
        made.Get<Button>()!.Click.Add(() => m_main.OpenSceneGallery(name));
        m_shown.Add(made);
    }
}
