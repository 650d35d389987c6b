namespace kvo.content.sound.synthesis;

/// <summary>
/// One tone of a bar or bell: its pitch relative to the note's, its loudness, and the seconds until it has fallen by
/// 60 dB.
/// </summary>
readonly record struct Partial(double Ratio, double Amp, double Seconds);
