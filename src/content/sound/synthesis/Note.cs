namespace kvo.content.sound.synthesis;

/// <summary>
/// All that decides how a note sounds: equal ones are made once. <paramref name="Length"/> is in samples.
/// </summary>
readonly record struct Note(Patch Patch, double Pitch, int Length, double Bright = 1, int Variant = 0,
    Slide Slide = default)
{
    public double Hertz => synthesis.Pitch.ToHertz(Pitch);
}
