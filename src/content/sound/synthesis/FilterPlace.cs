namespace kvo.content.sound.synthesis;

/// <summary>A filter's place in hertz, or as a multiple of the pitch.</summary>
readonly record struct FilterPlace(double Frequency, bool IsOfPitch, double Quality)
{
    public double Hertz(double pitch) => IsOfPitch ? Frequency * pitch : Frequency;
}
