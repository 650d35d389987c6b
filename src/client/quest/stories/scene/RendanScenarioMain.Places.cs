using System.Collections;
using kvo.engine.scenario;

namespace kvo.client.quest;

/// <summary>Keeps places in stories. That isn't possible in scenes from the gallery and during battles.</summary>
public sealed partial class RendanScenarioMain
{
    [Template] Button m_save = null!;
    [Template] Button m_load = null!;
    [Template] Button m_quickSave = null!;
    [Template] Button m_quickLoad = null!;
    [Template] StoryQuestion m_question = null!;

    /// <summary>The picture of the last save point; null in stories that can be kept at any line.</summary>
    Texture? m_capture;

    bool IsSavePointStory => m_engine.SaveType == eScenarioSave.SavePoint;
    bool HasPlaces => m_engine.SaveType != eScenarioSave.Disable;

    /// <summary>Lets the reader choose a slot for the present place.</summary>
    public void OnTapSave()
    {
        if (!Scene.IsInGallery) StartRoutine(CoSave());
    }

    public void OnTapLoad()
    {
        if (!Scene.IsInGallery) m_saveLoad.OpenLoad();
    }

    /// <summary>Keeps the present place at once.</summary>
    public void OnTapQSave()
    {
        if (Scene.IsInGallery) return;

        m_engine.Config.IsSkip = false;
        if (cSaveUtl.Save(Scene.PresentPlace, cSaveUtl.SaveKind.StoryPlace))
            cToastTypeExpand.MakeToast(eToastType.Center, cMessageExpand.GetText(eMessage.TOAST_4));
        else cToastTypeExpand.SayFailure(cMessageExpand.GetText(eMessage.STORY_NOT_SAVED));
        ShowPlaces();
    }

    /// <summary>Continues at the place that was kept quickly.</summary>
    public void OnTapQLoad()
    {
        if (!Scene.IsInGallery && QuickPlace is { } place) GoTo(place);
    }

    /// <summary>Continues at a kept place. If that leaves another story, the reader is asked first.</summary>
    internal void GoTo(StorySave place)
    {
        if (place.ScenarioNames.Contains(m_engine.StartLabel)) OpenLoadGame(place);
        else m_question.Open(place.ScenarioNames[0], () => OpenLoadGame(place));
    }

    static StorySave? QuickPlace => cSaveUtl.Load<StorySave>(cSaveUtl.SaveKind.StoryPlace);

    void CaptureScreenOnSavePoint(bool isSavePoint)
    {
        if (!isSavePoint || !IsSavePointStory) return;

        Log.Info("Capture");
        StartRoutine(CoCaptureScreen());
    }

    IEnumerator CoCaptureScreen()
    {
        yield return Wait.FrameEnd;
        m_capture = CaptureScreen();
    }

    IEnumerator CoSave()
    {
        // The picture shows where the reader will continue. For stories with save points that is an earlier place.
        if (!IsSavePointStory || m_capture == null) yield return CoCaptureScreen();
        m_saveLoad.OpenSave(m_capture!);
    }

    /// <summary>A picture of the story without the buttons around it.</summary>
    Texture CaptureScreen()
    {
        m_buttons.IsActive = false;
        var screen = GameHost.Running.Drawing.Capture(new Rect(0f, 0f, Screen.Width, Screen.Height));
        m_buttons.IsActive = true;
        return screen;
    }

    /// <summary>Enables only the buttons that can do something now.</summary>
    void ShowPlaces()
    {
        eMessage? refusal = Scene.IsInGallery ? eMessage.STORY_NOT_IN_GALLERY : null;
        foreach (var button in (Button[])[m_save, m_load, m_quickSave, m_quickLoad])
        {
            button.Object.IsActive = HasPlaces;
            button.AllowUnless(refusal);
        }
        if (QuickPlace == null) m_quickLoad.AllowUnless(refusal ?? eMessage.STORY_NOTHING_SAVED);
    }
}
