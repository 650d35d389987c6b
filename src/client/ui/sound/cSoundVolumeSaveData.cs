namespace kvo.client.ui;

/// <summary>The player's volume for one kind of sound, as it is saved.</summary>
public sealed class cSoundVolumeSaveData
{
    public bool mute;
    public float volume_rate = 0.5f;

    /// <summary>The volume that is heard. The rate is kept while the sound is muted.</summary>
    public float EffectiveRate => mute ? 0f : volume_rate;

    public static cSoundVolumeSaveData GetDefaultData() => new();
}
