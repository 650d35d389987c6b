namespace kvo.content.sound;

/// <summary>
/// One sound file to be made. <paramref name="Key"/> changes with everything that decides how it sounds:
/// a file made under the same key needn't be made again. Jobs may run side by side.
/// </summary>
public sealed record SoundJob(string Path, string Key, Func<byte[]> Render);
