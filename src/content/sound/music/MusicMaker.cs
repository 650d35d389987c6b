/*
 * Renders a score into one long mix: the intro, then the loop twice. Make plays each part into the
 * sum and the sends for echo and room, adds both effects, finishes the sound, and only then cuts
 * it at m_turn, which lies some bars inside the first loop. All buffers have the same length.
 * m_part holds one part at a time and later the echo, so the effects must wait until every part is
 * played.
 */
using kvo.content.sound.synthesis;

namespace kvo.content.sound.music;

/// <summary>
/// Plays a score. The loop is rendered twice and cut out of the middle, where nothing of the intro can be heard any
/// more. So there is no audible transition between intro and loop, or at the loop's own ends.
/// </summary>
sealed class MusicMaker
{
    /// <summary>The smallest number of seconds of the loop at the end of the intro's file.</summary>
    const double Overlap = 5;

    /// <summary>
    /// Rendered behind the end of the loop, and left out of both results.
    /// </summary>
    const int Margin = 8820; // samples
    const int LimiterWindow = 882; // samples
    const double EchoInRoom = 0.2;

    readonly Score m_score;
    readonly ToneMaker m_tones = new();
    readonly int m_intro, m_loop, m_turn;
    readonly Stereo m_sum, m_room, m_echo, m_part;

    MusicMaker(Score score)
    {
        m_score = score;
        m_intro = score.ToSamples(score.Intro.Sum(static section => section.Beats));
        m_loop = score.ToSamples(score.Loop.Sum(static section => section.Beats));
        // Whole bars, rounded up: bars of 2 s need 3 to cover 5 s. The tiny subtraction keeps a
        // rounding error from adding a bar when the division comes out even, as with 2.5 s.
        int overlapBars = (int)Math.Ceiling(Overlap / (score.Beats * 60 / score.BeatsPerMinute) - 1e-9);
        m_turn = m_intro + score.ToSamples(overlapBars * score.Beats);

        int length = m_turn + m_loop + Margin;
        m_sum = new Stereo(length);
        m_room = new Stereo(length);
        m_echo = new Stereo(length);
        m_part = new Stereo(length);
    }

    public static Music Make(Score score)
    {
        var maker = new MusicMaker(score);
        foreach (var part in score.Parts) maker.Play(part);
        maker.AddEchoAndRoom();
        maker.Finish();
        // The loop's samples start in its first pass and end at the same place in the second, so
        // the end leads on to the beginning.
        return new Music(maker.m_sum.ToShorts(0, maker.m_turn), maker.m_sum.ToShorts(maker.m_turn, maker.m_loop),
            maker.m_turn - maker.m_intro);
    }

    void Play(Part part)
    {
        m_part.Clear();
        var reader = new PartReader(m_score, part);
        Play(part, reader.Read(m_score.Intro), 0);
        // Read once and played twice, so that both passes have the same strokes, word numbers and
        // habits.
        var loop = reader.Read(m_score.Loop);
        Play(part, loop, m_intro);
        Play(part, loop, m_intro + m_loop);
        m_tones.Forget();

        if (part.HighPass is { } hertz)
        {
            var left = new SoundFilter(hertz, 0.7);
            var right = left;
            for (int i = 0; i < m_part.Length; i++)
            {
                m_part.Left[i] = (float)left.HighPass(m_part.Left[i]);
                m_part.Right[i] = (float)right.HighPass(m_part.Right[i]);
            }
        }
        m_sum.Add(m_part, 1);
        // The sends come after the high pass, so echo and room get the filtered part.
        if (part.Room > 0) m_room.Add(m_part, part.Room);
        if (part.Echo > 0) m_echo.Add(m_part, part.Echo);
    }

    void Play(Part part, List<Stroke> strokes, int passStart)
    {
        for (int i = 0; i < strokes.Count; i++)
        {
            var stroke = strokes[i];
            int word = i + 1;
            int late = Signal.ToSamples(0.005 * Habit.Of(word, part.Index));
            // A player may be up to 5 ms early, but not before the pass begins; for the intro that
            // would be before the first sample.
            int start = passStart + Math.Max(0, m_score.ToSamples(stroke.Start) + late);
            int length = m_score.ToSamples(
                (stroke.End - stroke.Start) * part.Gate * (stroke.Marks.HasFlag(Marks.Short) ? 0.5 : 1));
            // The shifted player number gives loudness a habit of its own, apart from the one for
            // timing.
            double volume = part.Volume + stroke.Volume + 0.7 * Habit.Of(word, part.Index + 50);
            double bright = 1;
            // With both marks the volumes add up to -2.5, and the brightness of the soft one wins.
            if (stroke.Marks.HasFlag(Marks.Loud)) (volume, bright) = (volume + 2.5, 1.3);
            if (stroke.Marks.HasFlag(Marks.Soft)) (volume, bright) = (volume - 5, 0.7);

            double amp = Signal.Amp(volume);
            var slide = stroke.Marks.HasFlag(Marks.SlideUp) ? new Slide(-2, 0, 0.07) : default;
            foreach (int pitch in stroke.Pitches)
            {
                var note =
                    new Note(part.Patch, pitch, length, bright, part.Patch.OwnPitch == null ? 0 : word % 4, slide);
                m_part.Add(m_tones.Make(note), start, amp * Math.Min(1, 1 - part.Pan), amp * Math.Min(1, 1 + part.Pan));
            }
        }
    }

    void AddEchoAndRoom()
    {
        var answer = m_part;
        Echo.Run(m_echo, answer, m_score.ToSamples(m_score.EchoBeats), m_score.EchoBack);
        m_sum.Add(answer, 1);
        // This has to happen before the room runs, or the echo would have no reverberation.
        m_room.Add(answer, EchoInRoom);
        new Room(m_score.Hall).Add(m_room, m_sum);
    }

    void Finish()
    {
        double gain = Signal.Amp(m_score.Gain);
        // Each side has its own filters, which run across the later cut without restarting, as
        // does the limiter. Part of the sound above 5000 Hz is added again to brighten it.
        foreach (var side in (float[][])[m_sum.Left, m_sum.Right])
        {
            var deep = new SoundFilter(28, 0.7);
            var air = new SoundFilter(5000, 0.6);
            for (int i = 0; i < side.Length; i++)
            {
                double x = gain * deep.HighPass(side[i]);
                side[i] = (float)(x + 0.6 * air.HighPass(x));
            }
        }
        Limiter.Run(m_sum, LimiterWindow);
    }
}
