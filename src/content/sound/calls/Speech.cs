/*
 * Turns a call into a timed list of goals for the mouth. StepsOf passes each syllable's text
 * through the speaker, finds its last letter in Vowels and everything before it in Consonants, and
 * lays the resulting steps end to end on one running clock. Its lookups throw on unknown keys, so
 * the texts have to keep the rules that Check enforces.
 */
namespace kvo.content.sound.calls;

/// <summary>The sounds of speech, and the steps in which a speaker makes a call.</summary>
static class Speech
{
    public const double UsualHiss = 3000;

    const string Silence = "q";
    const string Hum = "n";
    const double Start = 0.01;

    /// <summary>
    /// The hum is listed here so that StepsOf finds its mouth by the same lookup as a vowel's.
    /// Check therefore has to exclude it where a real vowel is needed.
    /// </summary>
    static readonly Dictionary<string, Mouth> Vowels = new()
    {
        ["a"] = new(820, 1300, 2750, 3800),
        ["i"] = new(310, 2500, 3150, 3900),
        ["u"] = new(370, 1350, 2500, 3700),
        ["e"] = new(500, 2150, 2800, 3800),
        ["o"] = new(500, 900, 2650, 3700),
        [Hum] = new(280, 1250, 2450, 3500),
    };

    /// <summary>
    /// The empty key gives a bare vowel its soft onset. It stays first because the message in Check
    /// skips one key. An entry without a mouth borrows that of the vowel behind it.
    /// </summary>
    static readonly Dictionary<string, Consonant> Consonants = new()
    {
        [""] = new(0.015, 0.3, 0.2),
        ["h"] = new(0.06, 0, 1),
        ["f"] = new(0.06, 0, 0.8, 0.15, 1300),
        ["s"] = new(0.08, 0, 0.1, 0.45, 6200),
        ["sh"] = new(0.08, 0, 0.2, 0.5, 3300),
        ["k"] = new(0.05, 0, 0.5, 0.5, 1900, IsStop: true),
        ["ky"] = new(0.06, 0, 0.5, 0.5, 2600, IsStop: true),
        ["t"] = new(0.045, 0, 0.3, 0.5, 4500, IsStop: true),
        ["p"] = new(0.045, 0, 0.3, 0.5, 900, IsStop: true),
        ["g"] = new(0.04, 0.3, 0.2, 0.25, 1700, IsStop: true),
        ["d"] = new(0.035, 0.35, 0.1, 0.25, 3600, IsStop: true),
        ["n"] = new(0.055, 0.5, Mouth: new Mouth(280, 1450, 2450, 3500)),
        ["m"] = new(0.055, 0.5, Mouth: new Mouth(260, 1000, 2250, 3400)),
        ["y"] = new(0.05, 0.6, Mouth: new Mouth(300, 2350, 3050, 3900)),
        ["w"] = new(0.05, 0.6, Mouth: new Mouth(330, 720, 2300, 3500)),
        ["r"] = new(0.03, 0.3, Mouth: new Mouth(380, 1550, 2050, 3500)),
    };

    /// <summary>Reports syllables that can't be spoken.</summary>
    public static void Check(string syllable)
    {
        if (syllable is Silence or Hum) return;
        // "sha" is split into "sh" and "a", and "a" into "" and "a". "kn" fails because a hum
        // can't follow a consonant.
        if (!Vowels.ContainsKey(syllable[^1..]) || syllable[^1..] == Hum || !Consonants.ContainsKey(syllable[..^1]))
            throw new FormatException($"nobody can say \"{syllable}\"; expected a vowel, "
                + $"perhaps after one of {string.Join(' ', Consonants.Keys.Skip(1))}, or n or q alone");
    }

    /// <summary>Lists what the speaker does, step by step.</summary>
    public static List<SpeechStep> StepsOf(Speaker speaker, Call call)
    {
        var steps = new List<SpeechStep>();
        double time = Start;
        // Each step begins exactly where the one before ended, so the list has no gaps and stays
        // in order.
        void Add(double seconds, SpeechStep step)
        {
            steps.Add(step with { Start = time, End = time + seconds });
            time += seconds;
        }

        foreach (var syllable in call.Syllables)
        {
            var text = speaker.Say(syllable.Text);
            double seconds = syllable.Seconds / speaker.Pace;
            if (text == Silence)
            {
                Add(seconds, new SpeechStep { Mouth = null });
                continue;
            }
            var mouth = Vowels[text[^1..]];
            if (text != Hum)
            {
                var consonant = Consonants[text[..^1]];
                // The limit keeps a consonant from swamping a short vowel: at pace 1, "s" before a
                // vowel of 0.05 s lasts 0.05 s instead of 0.08 s.
                double opening = Math.Min(consonant.Seconds / speaker.Pace, 0.6 * seconds + 0.02);
                var step = new SpeechStep
                {
                    Mouth = consonant.Mouth ?? mouth,
                    From = syllable.From,
                    To = syllable.From,
                    VoiceFrom = consonant.Voice,
                    VoiceTo = consonant.Voice,
                    Breath = consonant.Breath,
                    Hiss = consonant.Hiss,
                    HissHertz = consonant.HissHertz,
                };
                if (consonant.IsStop)
                {
                    // The mouth is closed first and then opens suddenly.
                    Add(0.7 * opening,
                        step with
                        {
                            VoiceFrom = consonant.Voice / 2,
                            VoiceTo = consonant.Voice / 2,
                            Breath = 0,
                            Hiss = 0
                        });
                    // For "k" at pace 1 before a vowel of 0.2 s, the closure takes 0.035 s and the
                    // burst 0.015 + 0.008 = 0.023 s.
                    opening = 0.3 * opening + 0.008;
                }
                Add(opening, step);
            }
            double voice = text == Hum ? 0.6 : 1;
            // The vowel gets its full length after the consonant, so a syllable lasts longer than
            // its Seconds. The pitch moves only here; the consonant stays at From. A hum fades
            // from 0.6 to 0.45.
            Add(seconds,
                new SpeechStep
                {
                    Mouth = mouth, From = syllable.From, To = syllable.To, VoiceFrom = voice,
                    VoiceTo = 0.75 * voice
                });
        }
        return steps;
    }
}
