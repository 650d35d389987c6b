namespace kvo.content.sound.synthesis;

/// <summary>How far a value moves, and in which time or how often in a second.</summary>
readonly record struct Move(double Depth, double Time);
