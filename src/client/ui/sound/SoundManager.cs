using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Plays all sounds of the game. Screens ask for a sound by its number and get a player at once, with which they can
/// stop it later; its clip is loaded meanwhile. This file holds the pool of audio sources, the volumes and the
/// effects; music and voices have their own files.
/// </summary>
public sealed partial class SoundManager : SceneSingleton<SoundManager>
{
    /// <summary>
    /// An audio source of the pool. It is in use from the request for a sound until the sound has ended.
    /// </summary>
    public sealed class AudioData(AudioSource audio)
    {
        public AudioSource Audio => audio;
        public bool Using { get; set; }
        public cSoundPlayer? Player { get; set; }

        /// <summary>Called when the volume for its kind of sound has changed.</summary>
        public Action<float>? VolumeRateAction { get; set; }

        public void Free()
        {
            Using = false;
            Player = null;
            VolumeRateAction = null;
        }
    }

    readonly Dictionary<eSoundPlayerType, List<AudioData>> m_audios = [];
    readonly Dictionary<eSoundPlayerType, cSoundVolumeSaveData> m_volumeData = [];

    protected override void ActAwake() => ReadVolumes();

    /// <summary>Loads the table of music with intros. Called again whenever the master data is loaded.</summary>
    public IEnumerator SetupBase()
    {
        ShareVoices();
        return DataBaseManager.Instance.LoadAsync<cSoundBgmDataTable>("sound_bgm_data.asset",
            table => BgmTable = table);
    }

    /// <summary>
    /// Plays a sound effect. If it is playing already, it begins again instead of sounding twice, and the first
    /// callback stays.
    /// </summary>
    public cSoundPlayer PlaySe(int seId, Action? endCallBack = null)
    {
        if (FindPlayer(eSoundPlayerType.Se, seId) is { Player: { } sounding })
        {
            sounding.Replay();
            return sounding;
        }
        var player = GetSoundPlayer(eSoundPlayerType.Se, seId, endCallBack);
        StartRoutine(ExecLoad(seId, eSoundPlayerType.Se, clip => player.Play(0f, clip)));
        return player;
    }

    public cSoundPlayer PlayEnv(int envId, float time, Action? endCallBack = null) =>
        PlayLoop(eSoundPlayerType.Environment, envId, time, endCallBack);

    /// <summary>
    /// Stops all sounds of a kind that are playing. Those that are still loading will begin all the same.
    /// </summary>
    public void StopAll(eSoundPlayerType soundType, float time)
    {
        foreach (var audio in Pool(soundType))
            if (audio.Player is { IsPlaying: true } player) player.Stop(time);
    }

    public float GetVolumeRate(eSoundPlayerType type) => m_volumeData[type].EffectiveRate;

    /// <summary>Changes a volume at once. The setting is saved by the page with the sliders.</summary>
    public void SetVolumeRate(eSoundPlayerType type, bool isMute, float volumeRate)
    {
        if (!m_volumeData.TryGetValue(type, out var data))
            m_volumeData[type] = data = cSoundVolumeSaveData.GetDefaultData();
        data.mute = isMute;
        data.volume_rate = volumeRate;
        foreach (var audio in Pool(type))
            if (audio.Player is { IsUsing: true }) audio.VolumeRateAction?.Invoke(data.EffectiveRate);
    }

    /// <summary>Takes the saved volumes. Called again when the saves were removed.</summary>
    public void ReadVolumes()
    {
        foreach (var type in Enum.GetValues<eSoundPlayerType>())
        {
            var saved = type.GetVolumeSaveData();
            SetVolumeRate(type, saved.mute, saved.volume_rate);
        }
    }

    List<AudioData> Pool(eSoundPlayerType type) =>
        m_audios.TryGetValue(type, out var pool) ? pool : m_audios[type] = [];

    AudioData? FindPlayer(eSoundPlayerType type, int id) => Pool(type).Find(audio => audio.Player?.SoundDataId == id);

    AudioData GetAudio(eSoundPlayerType type)
    {
        var pool = Pool(type);
        var audio = pool.Find(static entry => !entry.Using);
        if (audio == null)
        {
            pool.Add(audio = new AudioData(new SceneObject($"{type}_{pool.Count}", Object).Add<AudioSource>()));
            audio.Audio.Role = type.GetRole();
        }
        audio.Audio.Volume = type.GetDefaultVolume();
        audio.Audio.Loop = type.IsLoop();
        audio.Using = true;
        return audio;
    }

    cSoundPlayer GetSoundPlayer(eSoundPlayerType soundType, int id, Action? endCallBack)
    {
        var audio = GetAudio(soundType);
        var player = new cSoundPlayer(soundType, id, audio.Audio, () =>
        {
            endCallBack?.Invoke();
            audio.Free();
        }, setter => audio.VolumeRateAction = setter);
        audio.VolumeRateAction?.Invoke(GetVolumeRate(soundType));
        return audio.Player = player;
    }

    cSoundPlayer PlayLoop(eSoundPlayerType type, int id, float time, Action? endCallBack)
    {
        var player = GetSoundPlayer(type, id, endCallBack);
        StartRoutine(ExecLoad(id, type, clip => player.Play(time, clip)));
        return player;
    }

    static IEnumerator ExecLoad(int id, eSoundPlayerType type, Action<AudioClip?> callback) =>
        ExecLoad(type.GetSoundPath(id), callback);

    static IEnumerator ExecLoad(string path, Action<AudioClip?> callback)
    {
        yield return GeneralResourceLoader.Instance.LoadAssetAsync(path, callback);
    }
}
