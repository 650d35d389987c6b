using kvo.content.sound.synthesis;

namespace kvo.content.sound.calls;

/// <summary>Renders a speaker's call. All values change smoothly, as in a real mouth.</summary>
sealed class CallMaker
{
    const double After = 0.16;

    // The highest formants aren't shaped by the mouth, but depend on the size of the body. Without them a voice
    // sounds as if it came through a wall.
    const int HighFormants = 11;
    const double FirstHighFormant = 4700;
    const double HighFormantStep = 1080;

    const double Loudness = 0.06;

    /// <summary>The length of the part that decides how loud a call seems.</summary>
    const int LoudPart = Signal.Rate / 20;

    /// <summary>
    /// The widths of the formants that the mouth shapes. Each higher one is wider than the one below.
    /// </summary>
    static readonly double[] Widths = [90, 110, 160, 220];
    const double FirstHighWidth = 300;
    const double HighWidthStep = 60;

    /// <summary>
    /// The smallest share of a call's power above 2.5 kHz, where words are understood. An "o", "u" or "n" leaves much
    /// less there, and whoever shouts with these alone wouldn't be heard through a battle.
    /// </summary>
    const double LeastClarity = 0.005;

    /// <summary>The highest factor for that range, so that a hum stays darker than a word.</summary>
    const double MostLift = 5;

    readonly Speaker m_speaker;
    readonly List<SpeechStep> m_steps;
    readonly Throat m_throat;
    readonly Resonator[] m_formants;
    readonly double[] m_mouth = new double[4];
    Noise m_noise = new(4321);
    double m_halfTones, m_voice, m_breath, m_hiss, m_unrest;
    int m_step;

    CallMaker(Speaker speaker, Call call)
    {
        m_speaker = speaker;
        m_steps = Speech.StepsOf(speaker, call);
        var highWidths = Enumerable.Range(0, HighFormants).Select(static i => FirstHighWidth + i * HighWidthStep);
        m_formants = [.. Widths.Concat(highWidths).Select(width => new Resonator(width * speaker.Size))];
        for (int i = 0; i < HighFormants; i++)
            m_formants[Widths.Length + i].Set((FirstHighFormant + i * HighFormantStep) * speaker.Size);

        var first = m_steps.First(static step => step.Mouth != null);
        m_halfTones = first.From;
        for (int i = 0; i < m_mouth.Length; i++) m_mouth[i] = first.Mouth!.Value[i];
        m_throat =
            new Throat(speaker, HertzAt(m_steps.Max(static step => Math.Max(step.From, step.To)) * speaker.Swing));
    }

    public static short[] Make(Speaker speaker, Call call)
    {
        var samples = new CallMaker(speaker, call).Speak();
        Clear(samples);
        SetLoudness(samples, Loudness * call.Loudness);
        Signal.FadeEnd(samples);
        return Array.ConvertAll(samples, static sample => Signal.ToShort(sample));
    }

    float[] Speak()
    {
        var samples = new float[Signal.ToSamples(m_steps[^1].End + After)];
        var hiss = new SoundFilter(Speech.UsualHiss, 1.5);
        var deep = new SoundFilter(90, 0.7);
        for (int start = 0; start < samples.Length; start += Signal.BlockLength)
        {
            double time = (double)start / Signal.Rate;
            var step = StepAt(time);
            Follow(step, time);
            hiss.Set(step.HissHertz, 1.5);
            double hertz = HertzAt(m_halfTones * m_speaker.Swing + 0.35 * m_unrest
                + m_speaker.Shake * Math.Sin(2 * Math.PI * 5.5 * time));
            int end = Math.Min(start + Signal.BlockLength, samples.Length);
            for (int i = start; i < end; i++)
            {
                double noise = m_noise.Next();
                double y = m_voice * m_throat.Next(hertz, noise) + 0.5 * m_breath * noise;
                for (int formant = 0; formant < m_formants.Length; formant++) y = m_formants[formant].Next(y);
                samples[i] = (float)deep.HighPass(y + 1.2 * m_hiss * hiss.BandPass(noise));
            }
        }
        return samples;
    }

    double HertzAt(double halfTones) => m_speaker.Hertz * Math.Pow(2, halfTones / 12);

    /// <summary>The step at a time. Before the first and after the last one there is silence.</summary>
    SpeechStep StepAt(double time)
    {
        while (m_step < m_steps.Count && time >= m_steps[m_step].End) m_step++;
        return m_step < m_steps.Count && time >= m_steps[m_step].Start ? m_steps[m_step] : default;
    }

    void Follow(SpeechStep goal, double time)
    {
        if (goal.Mouth is { } mouth)
        {
            Run(ref m_halfTones, goal.PitchAt(time), 0.02);
            for (int i = 0; i < m_mouth.Length; i++) Run(ref m_mouth[i], mouth[i], 0.016);
        }
        for (int i = 0; i < m_mouth.Length; i++) m_formants[i].Set(m_mouth[i] * m_speaker.Size);

        bool isOver = m_step == m_steps.Count;
        Run(ref m_voice, goal.Mouth == null ? 0 : goal.VoiceAt(time), isOver ? 0.032 : 0.008);
        Run(ref m_breath, goal.Breath, 0.008);
        Run(ref m_hiss, goal.Hiss, 0.004);
        m_unrest = 0.9 * m_unrest + 0.1 * m_noise.Next();
    }

    static void Run(ref double value, double goal, double seconds) =>
        value += (1 - Math.Exp(-Signal.BlockLength / (Signal.Rate * seconds))) * (goal - value);

    /// <summary>Lifts the range around 3 kHz of a dull call. Pitch and body stay as they are.</summary>
    static void Clear(float[] samples)
    {
        var first = new SoundFilter(2500, 0.7);
        var second = new SoundFilter(2500, 0.7);
        double all = 0, high = 0;
        foreach (float sample in samples)
        {
            double above = second.HighPass(first.HighPass(sample));
            all += (double)sample * sample;
            high += above * above;
        }
        double lift = Math.Min(Math.Sqrt(LeastClarity * all / high), MostLift);
        if (lift <= 1) return;

        var range = new SoundFilter(3000, 1);
        for (int i = 0; i < samples.Length; i++) samples[i] += (float)((lift - 1) * range.BandPass(samples[i]));
    }

    /// <summary>Sets the loudness, so that the loudest twentieth of a second has this RMS.</summary>
    static void SetLoudness(float[] samples, double wanted)
    {
        double sum = 0, most = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            sum += (double)samples[i] * samples[i];
            if (i >= LoudPart) sum -= (double)samples[i - LoudPart] * samples[i - LoudPart];
            most = Math.Max(most, sum);
        }
        double gain = wanted / Math.Sqrt(most / LoudPart);
        for (int i = 0; i < samples.Length; i++) samples[i] *= (float)gain;
    }
}
