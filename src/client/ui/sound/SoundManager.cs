using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// The one place where the game sounds. Screens ask by number and get the player at once, to stop it later; its clip is
/// loaded meanwhile. Here stand the pool of audio sources, the volumes and effects; music and voices have files of
/// their own.
/// </summary>
public sealed partial class SoundManager : SceneSingleton<SoundManager>
{
    /// <summary>A place in the pool. It is lent from the wish for a sound until that has ended.</summary>
    public sealed class AudioData(AudioSource audio)
    {
        public AudioSource Audio => audio;
        public bool Using { get; set; }
        public cSoundPlayer? Player { get; set; }

        /// <summary>Tells the player that the volume for its kind has changed.</summary>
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

    /// <summary>The sounds that were asked for and whose clips haven't come yet.</summary>
    readonly Dictionary<eSoundPlayerType, List<int>> m_requestAudioIds = [];

    protected override void ActAwake()
    {
        foreach (var type in Enum.GetValues<eSoundPlayerType>())
        {
            m_volumeData.TryAdd(type, type.GetVolumeSaveData());
            m_requestAudioIds[type] = [];
        }
    }

    /// <summary>
    /// Loads what tells music with an intro from other music; again whenever the master data is loaded.
    /// </summary>
    public IEnumerator SetupBase()
    {
        ShareVoices();
        return DataBaseManager.Instance.LoadAsync<cSoundBgmDataTable>("sound_bgm_data.asset",
            table => BgmTable = table);
    }

    /// <summary>
    /// Plays an effect. One that still sounds begins anew instead of sounding twice; its first end call stays the one.
    /// </summary>
    public cSoundPlayer PlaySe(int seId, Action? endCallBack = null)
    {
        if (FindPlayer(eSoundPlayerType.Se, seId) is { Player: { } sounding })
        {
            sounding.Replay();
            return sounding;
        }
        var player = GetSoundPlayer(eSoundPlayerType.Se, seId, endCallBack);
        m_requestAudioIds[eSoundPlayerType.Se].Add(seId);
        StartRoutine(ExecLoad(seId, eSoundPlayerType.Se, clip => ExecPlay(player, 0f, clip)));
        return player;
    }

    public cSoundPlayer PlayEnv(int envId, float time, Action? endCallBack = null) =>
        PlayLoop(eSoundPlayerType.Environment, envId, time, endCallBack);

    /// <summary>
    /// Stops all sounds of a kind that play now. Those that still wait for their clips begin all the same.
    /// </summary>
    public void StopAll(eSoundPlayerType soundType, float time)
    {
        foreach (var audio in Pool(soundType))
            if (audio.Player is { IsPlaying: true } player) player.Stop(time);
    }

    public float GetVolumeRate(eSoundPlayerType type) => m_volumeData[type].EffectiveRate;

    /// <summary>
    /// Changes a volume, which is heard at once. Saving is the business of the page with the sliders.
    /// </summary>
    public void SetVolumeRate(eSoundPlayerType type, bool isMute, float volumeRate)
    {
        if (!m_volumeData.TryGetValue(type, out var data))
            m_volumeData[type] = data = cSoundVolumeSaveData.GetDefaultData();
        data.mute = isMute;
        data.volume_rate = volumeRate;
        foreach (var audio in Pool(type))
            if (audio.Player is { IsUsing: true }) audio.VolumeRateAction?.Invoke(data.EffectiveRate);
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
        StartRoutine(ExecLoad(id, type, clip => ExecPlay(player, time, clip)));
        return player;
    }

    void ExecPlay(cSoundPlayer player, float time, AudioClip? clip)
    {
        m_requestAudioIds[player.PlayType].Remove(player.SoundDataId);
        player.Play(time, clip);
    }

    static IEnumerator ExecLoad(int id, eSoundPlayerType type, Action<AudioClip?> callback) =>
        ExecLoad(type.GetSoundPath(id), callback);

    static IEnumerator ExecLoad(string path, Action<AudioClip?> callback)
    {
        yield return GeneralResourceLoader.Instance.LoadAssetAsync(path, callback);
    }
}
