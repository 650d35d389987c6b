using System.Collections;

namespace kvo.client.quest;

/// <summary>Keeping places in stories. Scenes from the gallery have none to keep.</summary>
public sealed partial class RendanScenarioMain
{
    [Template] Button m_save = null!;
    [Template] Button m_load = null!;
    [Template] Button m_quickSave = null!;
    [Template] Button m_quickLoad = null!;

    /// <summary>Lets the reader keep the place in a slot.</summary>
    public void OnTapSave()
    {
        if (!Scene.IsInGallery) StartRoutine(CoSave());
    }

    public void OnTapLoad()
    {
        if (!Scene.IsInGallery) m_saveLoad.OpenLoad();
    }

    /// <summary>Keeps the place in the story at once.</summary>
    public void OnTapQSave()
    {
        if (Scene.IsInGallery) return;

        m_engine.Config.IsSkip = false;
        if (cSaveUtl.Save(Scene.PresentPlace, cSaveUtl.SaveKind.StoryPlace))
            cToastTypeExpand.MakeToast(eToastType.Center, "保存しました");
        else cToastTypeExpand.Regret("保存できませんでした");
        ShowPlaces();
    }

    /// <summary>Goes on at the place that was kept, whichever story it lies in.</summary>
    public void OnTapQLoad()
    {
        if (!Scene.IsInGallery && QuickPlace is { } place) OpenLoadGame(place);
    }

    static StorySave? QuickPlace => cSaveUtl.Load<StorySave>(cSaveUtl.SaveKind.StoryPlace);

    IEnumerator CoSave()
    {
        yield return Wait.FrameEnd;
        m_saveLoad.OpenSave(CaptureScreen());
    }

    /// <summary>The story without the buttons around it.</summary>
    Texture CaptureScreen()
    {
        m_buttons.IsActive = false;
        var screen = GameHost.Running.Drawing.Capture(new Rect(0f, 0f, Screen.Width, Screen.Height));
        m_buttons.IsActive = true;
        return screen;
    }

    /// <summary>Lets only those buttons be used that do something now.</summary>
    void ShowPlaces()
    {
        m_save.Interactable = m_load.Interactable = m_quickSave.Interactable = !Scene.IsInGallery;
        m_quickLoad.Interactable = !Scene.IsInGallery && QuickPlace != null;
    }
}
