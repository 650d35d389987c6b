namespace kvo.content.sound.calls;

/// <summary>What a mouth aims at for a moment. Without a <see cref="Mouth"/> it's silent and stays as it was.</summary>
readonly record struct SpeechStep()
{
    public double Start { get; init; }
    public double End { get; init; }
    public Mouth? Mouth { get; init; }

    /// <summary>
    /// Where the pitch begins; it runs from one place to the other, in half tones beside the speaker's.
    /// </summary>
    public double From { get; init; }

    public double To { get; init; }
    public double VoiceFrom { get; init; }
    public double VoiceTo { get; init; }
    public double Breath { get; init; }
    public double Hiss { get; init; }
    public double HissHertz { get; init; } = Speech.UsualHiss;

    public double PitchAt(double time) => From + (To - From) * Share(time);
    public double VoiceAt(double time) => VoiceFrom + (VoiceTo - VoiceFrom) * Share(time);

    double Share(double time) => Math.Clamp((time - Start) / (End - Start), 0, 1);
}
