using kvo.engine.scenario;
using kvo.engine.text;

namespace kvo.client.quest;

/// <summary>The scenes that were told to their end on this machine, to be told again.</summary>
public sealed class StoryGallery : StoryListBase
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
        Clear();
        foreach (var (name, title) in Told)
        {
            if (!AdvScene.IsRestricted(name))
                Add(() => m_main.OpenSceneGallery(name)).Find<TextLabel>("Label")!.Text = title;
        }
        m_empty.IsActive = IsEmpty;
        Show();
    }
}
