using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>A place in a story, to go on there later.</summary>
public sealed partial class AdvScene
{
    /// <summary>Where the story goes on after a scene of the gallery; none while no such scene is told.</summary>
    StorySave? m_leftPlace;

    internal bool IsInGallery => m_leftPlace != null;

    internal StorySave PresentPlace => new([m_engine.StartLabel, .. m_scenarioNames], m_engine.Position);

    internal void SavePlace() => cSaveUtl.Save(PresentPlace, cSaveUtl.SaveKind.StoryPlace);

    /// <summary>Goes on at the kept place, whichever story it lies in. Nothing happens when there is none.</summary>
    internal void LoadPlace()
    {
        if (cSaveUtl.Load<StorySave>(cSaveUtl.SaveKind.StoryPlace) is { } save) LoadPlace(save);
    }

    internal void LoadPlace(StorySave save) => StartRoutine(ExecLoad(save, leftPlace: null));

    /// <summary>Tells one scene again; then the present story goes on.</summary>
    internal void TellFromGallery(string name) =>
        StartRoutine(ExecLoad(new StorySave([name], position: 0), m_leftPlace ?? PresentPlace));

    IEnumerator LeaveGallery(StorySave place)
    {
        yield return ExecLoad(place, leftPlace: null);
        // Nobody stays before an empty stage when the story can't be had any more.
        if (m_leftPlace != null) EndScene();
    }

    /// <summary>Everything stays as it is when the wished story can't be had.</summary>
    IEnumerator ExecLoad(StorySave save, StorySave? leftPlace)
    {
        List<ScenarioBook> books = [];
        yield return LoadBooks(save.ScenarioNames.Where(static name => !IsRestricted(name)), books);
        if (m_isEnding || books.Count == 0) yield break;

        m_leftPlace = leftPlace;
        m_engine.Unload();
        TellBooks(m_engine.Cast, books, books[0].label == save.ScenarioNames[0] ? save.Position : 0);
    }
}
