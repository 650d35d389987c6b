namespace kvo.content.sound.synthesis;

/// <summary>How far something moves, and in which time or how often a second.</summary>
readonly record struct Move(double Depth, double Time);
