/*
 * Keeps one table entry for each kind of sound, which the extension methods read to give paths,
 * loops, roles and base volumes. A kind without an entry, such as None, gets harmless fallbacks:
 * an empty path, no loop and volume 0. The player's own volume is stored apart from these, as JSON
 * under the entry's save kind, and cSoundPlayer multiplies it by the base volume.
 */
using System.Text.Json;

namespace kvo.client.ui;

/// <summary>
/// The properties of each kind of sound: its files, its loudness, and the name of the player's setting.
/// </summary>
public static class cSoundPlayerType
{
    sealed record Kind(cSaveUtl.SaveKind SaveKind, string PathFormat = "", float DefaultVolume = 0f,
        bool IsLoop = false, SoundRole Role = SoundRole.Usual);

    const string Effects = "SE/se_{0}/se_{0}.wav";
    const string Music = "BGM/bgm_{0}/bgm_{0}.wav";

    /// <summary>
    /// Bgm and IntroBgm share one save kind, so a single setting governs both. Only Bgm loops
    /// through its entry.
    /// </summary>
    static readonly Dictionary<eSoundPlayerType, Kind> Kinds = new()
    {
        [eSoundPlayerType.Se] = new(cSaveUtl.SaveKind.OptionVolumeSe, Effects, 0.25f),
        [eSoundPlayerType.Bgm] = new(cSaveUtl.SaveKind.OptionVolumeBgm, Music, 0.25f, IsLoop: true, SoundRole.Backdrop),
        [eSoundPlayerType.Environment] = new(cSaveUtl.SaveKind.OptionVolumeEnv, Effects, 0.75f, IsLoop: true,
            SoundRole.Backdrop),
        // The clips of each unit lie in its own folder.
        [eSoundPlayerType.Voice] = new(cSaveUtl.SaveKind.OptionVolumeVoice, DefaultVolume: 0.75f,
            Role: SoundRole.Speech),
        [eSoundPlayerType.IntroBgm] = new(cSaveUtl.SaveKind.OptionVolumeBgm, Music, 0.25f,
            Role: SoundRole.Backdrop),
        [eSoundPlayerType.Movie] = new(cSaveUtl.SaveKind.OptionVolumeMovie),
    };

    /// <summary>
    /// Number 12 of kind Se gives "SE/se_12/se_12.wav". Voice and Movie have an empty format, so
    /// their path is empty for every number.
    /// </summary>
    public static string GetSoundPath(this eSoundPlayerType type, int id) =>
        Kinds.TryGetValue(type, out var kind) ? string.Format(kind.PathFormat, id) : "";

    public static bool IsLoop(this eSoundPlayerType type) => Kinds.TryGetValue(type, out var kind) && kind.IsLoop;

    public static SoundRole GetRole(this eSoundPlayerType type) =>
        Kinds.TryGetValue(type, out var kind) ? kind.Role : SoundRole.Usual;

    /// <summary>
    /// With 0.25 for effects and a player's rate of 0.5, the source plays at 0.125.
    /// </summary>
    public static float GetDefaultVolume(this eSoundPlayerType type) =>
        Kinds.TryGetValue(type, out var kind) ? kind.DefaultVolume : 0f;

    /// <summary>The player's volume, or the default.</summary>
    public static cSoundVolumeSaveData GetVolumeSaveData(this eSoundPlayerType type)
    {
        var saved = Kinds.TryGetValue(type, out var kind) ? cSaveUtl.Load(kind.SaveKind, "") : "";
        if (string.IsNullOrEmpty(saved)) return cSoundVolumeSaveData.GetDefaultData();

        try { return JsonMapper.Read<cSoundVolumeSaveData>(saved); }
        catch (JsonException error)
        {
            // Unreadable JSON counts as no setting, so reading the volumes of the other kinds goes
            // on. The saved text stays as it is until the next save.
            Log.Error(error, $"saved volume of {type}");
            return cSoundVolumeSaveData.GetDefaultData();
        }
    }

    public static void SaveVolumeSaveData(this eSoundPlayerType type, cSoundVolumeSaveData data)
    {
        if (Kinds.TryGetValue(type, out var kind)) cSaveUtl.Save(JsonMapper.Write(data), kind.SaveKind);
        else Log.Error("SaveDataKey is not found.");
    }
}
