using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>A place in a story, to go on there later.</summary>
public sealed partial class AdvScene
{
    /// <summary>Where the story goes on after a scene of the gallery; none while no such scene is told.</summary>
    StorySave? m_leftPlace;

    internal bool IsInGallery => m_leftPlace != null;

    internal StorySave PresentPlace => new([m_engine.StartLabel, .. m_scenarioNames], m_engine.SavePosition);

    /// <summary>Goes on at a place, whichever story it lies in.</summary>
    internal IEnumerator LoadPlace(StorySave save) => ExecLoad(save, leftPlace: null);

    /// <summary>Tells one scene again; then the present story goes on.</summary>
    internal IEnumerator TellFromGallery(string name) =>
        ExecLoad(new StorySave([name], position: 0), m_leftPlace ?? PresentPlace);

    /// <summary>Everything stays as it is when the wished story can't be had.</summary>
    IEnumerator ExecLoad(StorySave save, StorySave? leftPlace)
    {
        List<ScenarioBook> books = [];
        yield return LoadBooks(save.ScenarioNames.Where(static name => !IsRestricted(name)), books);
        if (m_isEnding) yield break;

        if (books.Count == 0)
        {
            // The scene from the gallery is over: nobody stays before an empty stage.
            if (save == m_leftPlace) EndScene();
            yield break;
        }
        m_leftPlace = leftPlace;
        m_engine.Unload();
        TakeBooks(m_engine.Cast, books);
        m_engine.StartGame(m_engine.StartLabel == save.ScenarioNames[0] ? save.Position : 0);
    }
}
