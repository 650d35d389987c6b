using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>A place in a story, to go on there later.</summary>
public sealed partial class AdvScene
{
    internal void SavePlace() => cSaveUtl.Save(
        new StorySave([m_engine.StartLabel, .. m_scenarioNames], m_engine.Position), cSaveUtl.SaveKind.StoryPlace);

    /// <summary>Goes on at the kept place, whichever story it lies in. Nothing happens when there is none.</summary>
    internal void LoadPlace()
    {
        if (cSaveUtl.Load<StorySave>(cSaveUtl.SaveKind.StoryPlace) is { } save) StartRoutine(ExecLoad(save));
    }

    IEnumerator ExecLoad(StorySave save)
    {
        List<ScenarioBook> books = [];
        yield return LoadBooks(save.ScenarioNames.Where(static name => !IsRestricted(name)), books);
        if (m_isEnding || books.Count == 0) yield break;

        m_engine.Unload();
        TellBooks(m_engine.Cast, books, books[0].label == save.ScenarioNames[0] ? save.Position : 0);
    }
}
