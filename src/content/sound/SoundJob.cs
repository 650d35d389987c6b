namespace kvo.content.sound;

/// <summary>
/// A sound file that can be made. <paramref name="Key"/> changes when the sound would change; a file with the same key
/// needn't be made again. Jobs can run at the same time.
/// </summary>
public sealed record SoundJob(string Path, string Key, Func<byte[]> Render);
