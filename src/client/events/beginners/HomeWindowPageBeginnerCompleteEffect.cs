/*
 * Plays a completion animation once, on a canvas of its own, and then destroys it. Play loads the
 * template, and its callback runs Show as a routine of the cover manager, because no page exists
 * yet that could run it. Show copies the template, calls Begin and waits frame by frame until the
 * timeline stops.
 */
using System.Collections;

namespace kvo.client.events;

/// <summary>The animation when a panel is complete. It closes by itself.</summary>
public sealed class HomeWindowPageBeginnerCompleteEffect : WindowCreatePage
{
    const string TemplatePath = "UI/BeginnerPanelMission/Beginner_Panel_Mission_Complete.prefab";

    [Template] string DelegateCanvasName = "DelegateCanvas";
    [Template] TimelinePlayer m_animationAsset = null!;

    public static void Play() => GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(TemplatePath, template =>
    {
        if (template != null) CanvasCoverManager.Instance.StartRoutine(Show(template));
    });

    static IEnumerator Show(SceneObject template)
    {
        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, true);
        // The finally block takes the cover away even if copying or starting the effect throws.
        try
        {
            var effect = WindowPageManager.Instance.CopyWindow<HomeWindowPageBeginnerCompleteEffect>(template);
            effect.Begin();
            while (effect.IsAlive && effect.m_animationAsset.IsPlaying) yield return null;
            // The page may have been destroyed during the wait, so this is checked again.
            if (effect.IsAlive) effect.Object.Destroy();
        }
        finally { CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.CanvasCover, false); }
    }

    void Begin()
    {
        var canvas = CanvasManager.SetupCanvas(SceneChanger.Instance.GetNowScene().GetUICanvas(UICanvasType.Main),
            DelegateCanvasName, CanvasOrder.UnitDetailTop);
        Object.SetParent(canvas.Object);
        Object.IsActive = true;
        m_animationAsset.Play();
    }
}
