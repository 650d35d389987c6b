using kvo.app.workshop;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.app;

/// <summary>
/// Keeps the window alive until everything is ready, and begins the game then, or says why it can't. When that takes
/// long, as at the very first start, it shows how far the content is.
/// </summary>
sealed class FirstStart : Component
{
    const double SilentSeconds = 2;

    /// <summary>The part of its way that the bar goes in a frame: music is made in a few large steps.</summary>
    const float Haste = 0.03f;

    LocalGame m_game = null!;
    Action m_begin = null!;
    ImageView? m_bar;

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
        else if (!m_game.HasContent && Clock.RealNow > SilentSeconds && m_game.TakeLetters())
        {
            m_bar ??= ShowBar();
            m_bar.FillAmount += (m_game.ContentProgress - m_bar.FillAmount) * Haste;
        }
    }

    ImageView ShowBar()
    {
        var bar = Stage.Show(new WorkshopAssets().FindTemplate("FirstStart")!, Object).Find<ImageView>("Bar/Fill")!;
        bar.FillAmount = m_game.ContentProgress;
        return bar;
    }
}
