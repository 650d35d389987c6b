namespace kvo.content.sound.music;

/// <summary>One note: its beginning and end in beats, its pitches, and the way in which it is played.</summary>
readonly record struct Stroke(double Start, double End, int[] Pitches, double Volume, Marks Marks);
