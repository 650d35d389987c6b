using System.Collections;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using kvo.engine.tweens;

namespace kvo.client.ui;

/// <summary>
/// Lets numbers and bars run from their old values to the new ones and light up, so that a rise is noticed.
/// </summary>
public static partial class RunningNumbers
{
    /// <summary>The original colour of a label that is lit at the moment.</summary>
    sealed class Lit(Color own)
    {
        public Color Own => own;
        public int Count;
    }

    const float Seconds = 20f / Clock.FramesPerSecond;
    static readonly Color Light = Color.Parse("#4FCFB4");
    static readonly ConditionalWeakTable<TextLabel, Lit> LitLabels = [];

    /// <summary>
    /// Makes a change. Every number below the view that is different afterwards runs to its new value, unless the view
    /// is gone.
    /// </summary>
    public static void Follow(Component view, Action change)
    {
        if (!Life.IsAlive(view))
        {
            change();
            return;
        }
        var labels = view.Object.GetAllBelow<TextLabel>().Select(static label => (label, label.Text)).ToList();
        var bars = view.Object.GetAllBelow<Slider>().Select(static bar => (bar, bar.Value)).ToList();
        change();
        foreach (var (label, before) in labels)
            if (Life.IsAlive(label) && label.Text != before) Run(label, before);
        foreach (var (bar, before) in bars)
            if (Life.IsAlive(bar) && bar.Value != before) Run(bar, before);
    }

    /// <summary>Waits until the numbers have reached their new values. Meanwhile no button can be touched.</summary>
    public static IEnumerator Watch()
    {
        var covers = CanvasCoverManager.Instance;
        covers.SetActiveCover(CanvasCoverManager.Type.CanvasCover, true);
        try { yield return Wait.RealSeconds(Seconds); }
        finally { covers.SetActiveCover(CanvasCoverManager.Type.CanvasCover, false); }
    }

    /// <summary>Texts such as "24 / 35" run as well, if only their numbers differ.</summary>
    static void Run(TextLabel label, string before)
    {
        string after = label.Text;
        string[] from = Numbers().Split(before), to = Numbers().Split(after);
        if (from.Length != to.Length || from.Length == 1) return;

        long[] start = new long[to.Length], end = new long[to.Length];
        for (int i = 0; i < to.Length; i++)
        {
            bool isNumber = long.TryParse(from[i], out start[i]) & long.TryParse(to[i], out end[i]);
            if (!isNumber && from[i] != to[i]) return;
        }

        LightUp(label);
        label.Text = before;
        int timesSet = label.TimesSet;
        Tween? running = null;
        running = Start(label, 0f, 1f, rate =>
        {
            // The label shows something else by now, such as another unit, whose number may be the same at the moment.
            if (label.TimesSet != timesSet)
            {
                running?.Stop();
                return;
            }
            label.Text = rate >= 1f ? after : string.Concat(to.Select((part, i) => start[i] == end[i]
                ? part : ((long)float.Lerp(start[i], end[i], rate)).ToString()));
            timesSet = label.TimesSet;
        });
    }

    static void LightUp(TextLabel label)
    {
        var lit = LitLabels.GetValue(label, static label => new Lit(label.Color));
        lit.Count++;
        Tween.Start(label, 0f, 1f, 2f * Seconds, rate => label.Color = Color.Lerp(Light, lit.Own, rate), () =>
        {
            if (--lit.Count > 0) return;

            label.Color = lit.Own;
            LitLabels.Remove(label);
        }, Ease.InCubic, AnimationClock.Unscaled);
    }

    static void Run(Slider bar, float before)
    {
        float after = bar.Value;
        float shown = bar.Value = before;
        Tween? running = null;
        running = Start(bar, before, after, value =>
        {
            if (bar.Value != shown) running?.Stop();
            else bar.Value = shown = value;
        });
    }

    static Tween Start(Component owner, float from, float to, Action<float> change) =>
        Tween.Start(owner, from, to, Seconds, change, ease: Ease.OutCubic, clock: AnimationClock.Unscaled);

    [GeneratedRegex(@"(\d+)")]
    private static partial Regex Numbers();
}
