namespace kvo.content.sound.synthesis;

/// <summary>A change of pitch, in half tones relative to the note's.</summary>
readonly record struct Slide(double From, double To, double Seconds)
{
    public double Highest => Math.Max(From, To);

    public double At(double time) => Seconds <= 0 ? To : From + (To - From) * Math.Min(1, time / Seconds);
}
