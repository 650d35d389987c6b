namespace kvo.content.sound.music;

/// <summary>One struck word: where it starts and ends in its pass, in beats, what sounds and how.</summary>
readonly record struct Stroke(double Start, double End, int[] Pitches, double Volume, Marks Marks);
