namespace kvo.content.sound.calls;

/// <summary>
/// The goal of the mouth for a moment. Without a <see cref="Mouth"/> the step is silent and keeps the previous shape.
/// </summary>
readonly record struct SpeechStep()
{
    public double Start { get; init; }
    public double End { get; init; }
    public Mouth? Mouth { get; init; }

    /// <summary>
    /// The pitch at the beginning. It changes evenly to the one at the end, in half tones relative to the speaker's.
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
