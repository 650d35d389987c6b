namespace kvo.content.sound.synthesis;

/// <summary>A note as samples. If both sides are equal, they share one array.</summary>
sealed record Tone(float[] Left, float[] Right);
