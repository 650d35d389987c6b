namespace kvo.content.sound.music;

/// <summary>A word of a line and its place in the section, in beats.</summary>
readonly record struct Placed(double Start, double End, string Word);
