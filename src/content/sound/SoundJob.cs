namespace kvo.content.sound;

/// <summary>
/// A sound file that can be made. <paramref name="Key"/> changes when the sound would change; a file with the same key
/// needn't be made again. Jobs can run at the same time.
/// </summary>
/// <param name="Place">The line that describes the sound.</param>
public sealed record SoundJob(ContentPlace Place, string Path, string Key, Func<byte[]> Render);
