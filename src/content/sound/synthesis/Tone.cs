namespace kvo.content.sound.synthesis;

/// <summary>A note as samples. Where both sides are equal, they're one array.</summary>
sealed record Tone(float[] Left, float[] Right);
