namespace kvo.content.sound.synthesis;

/// <summary>
/// Everything that decides how a note sounds. Equal notes are made only once. <paramref name="Length"/> is in samples.
/// </summary>
readonly record struct Note(Patch Patch, double Pitch, int Length, double Bright = 1, int Variant = 0,
    Slide Slide = default)
{
    public double Hertz => synthesis.Pitch.ToHertz(Pitch);
}
