/*
 * Derives the shown text in each frame from the real time since the first frame, so it keeps no
 * index.
 */
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.text;

namespace kvo.app.gallery;

/// <summary>Shows one text after the other.</summary>
public sealed class PassingWords : Component
{
    const double Seconds = 4;

    [Template] TextLabel m_label = null!;
    [Template] string[] m_words = [];

    double m_begin;

    protected override void OnFirstFrame() => m_begin = Clock.RealNow;

    /// <summary>
    /// With three texts, 9 seconds give 9 / 4, cut to 2, the last text; at 12 seconds 3 % 3 returns
    /// to the first.
    /// </summary>
    protected override void OnFrame() =>
        m_label.Text = m_words[(int)((Clock.RealNow - m_begin) / Seconds) % m_words.Length];
}
