namespace kvo.content.sound.synthesis;

/// <summary>
/// One bar or bell tone: its pitch as a share of the note's, its loudness, the seconds until it is 60 dB down.
/// </summary>
readonly record struct Partial(double Ratio, double Amp, double Seconds);
