using kvo.app.workshop;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.app;

/// <summary>
/// Shows the window while the game is getting ready, and then begins the game or says why it can't begin. If that
/// takes long, as at the very first start, it shows the progress.
/// </summary>
sealed class FirstStart : Component
{
    const double SilentSeconds = 2;

    /// <summary>
    /// How much of the missing way the progress bar moves in each frame, because the content has a few large parts such
    /// as music.
    /// </summary>
    const float Haste = 0.03f;

    LocalGame m_game = null!;
    Action m_begin = null!;

    /// <summary>
    /// The page with the progress. Another thread draws its pictures, because the game's own aren't built yet and the
    /// window would stand still meanwhile.
    /// </summary>
    Task<SceneObject>? m_template;
    ImageView? m_bar;
    SceneObject? m_walker;

    public static void Wait(LocalGame game, Action begin)
    {
        var waiting = new SceneObject("FirstStart").Add<FirstStart>();
        waiting.m_game = game;
        waiting.m_begin = begin;
    }

    protected override void OnFrame()
    {
        if (m_game.IsReady)
        {
            Object.Destroy();
            try { m_begin(); }
            catch (Exception failure) { StartFailure.Show(m_game, failure); }
        }
        else if (!m_game.HasContent && Clock.RealNow > SilentSeconds && m_game.TakeLetters()) ShowProgress();
    }

    void ShowProgress()
    {
        m_template ??= Task.Run(static () => new WorkshopAssets(isSilent: true).FindTemplate("FirstStart")!);
        if (!m_template.IsCompleted) return;

        if (m_bar == null)
        {
            var page = Stage.Show(m_template.Result, Object);
            m_bar = page.Find<ImageView>("Plate/Bar/Fill")!;
            m_walker = page.Find("Plate/Bar/Haru")!;
            m_bar.FillAmount = m_game.ContentProgress;
        }
        m_bar.FillAmount += (m_game.ContentProgress - m_bar.FillAmount) * Haste;
        m_walker!.Place.AnchoredPosition =
            m_walker.Place.AnchoredPosition with { X = m_bar.FillAmount * m_bar.Place.Rect.Width };
    }
}
