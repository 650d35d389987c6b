using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>Keeps places in stories, so that they can be continued there later.</summary>
public sealed partial class AdvScene
{
    /// <summary>
    /// Where the present story continues after a scene of the gallery; null while no such scene is told.
    /// </summary>
    StorySave? m_leftPlace;

    internal bool IsInGallery => m_leftPlace != null;

    internal StorySave PresentPlace => new([m_engine.StartLabel, .. m_scenarioNames], m_engine.SavePosition);

    /// <summary>Continues at a kept place, which may lie in another story.</summary>
    internal IEnumerator LoadPlace(StorySave save) => ExecLoad(save, leftPlace: null);

    /// <summary>Tells a scene of the gallery. Afterwards the present story continues.</summary>
    internal IEnumerator TellFromGallery(string name) =>
        ExecLoad(new StorySave([name], position: 0), m_leftPlace ?? PresentPlace);

    /// <summary>Loads a place in a story. If that fails, everything stays as it is.</summary>
    IEnumerator ExecLoad(StorySave save, StorySave? leftPlace)
    {
        List<ScenarioBook> books = [];
        yield return LoadBooks(save.ScenarioNames.Where(static name => !IsRestricted(name)), books);
        if (m_isEnding) yield break;

        if (books.Count == 0)
        {
            // The scene from the gallery is over and the story can't be continued, so the story ends. Otherwise the
            // stage would stay empty.
            if (save == m_leftPlace) EndScene();
            yield break;
        }
        m_leftPlace = leftPlace;
        m_engine.Unload();
        TakeBooks(m_engine.Cast, books);
        m_engine.StartGame(m_engine.StartLabel == save.ScenarioNames[0] ? save.Position : 0);
    }
}
