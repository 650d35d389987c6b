using System.Collections;

namespace kvo.client.ui;

public sealed partial class SoundManager
{
    /// <summary>The change of music that was asked for last.</summary>
    cSoundPlayer? m_newestMusic;

    /// <summary>The piece that was loaded ahead, until the next change of music.</summary>
    MusicClips? m_loadedAhead;

    public cSoundBgmDataTable? BgmTable { get; private set; }

    public cSoundPlayer UpdateBgm(eBgm bgmId, float time, Action? endCallBack, bool isLoadOnly = false) =>
        UpdateBgm(bgmId.GetBGMId(), time, endCallBack, isLoadOnly);

    /// <summary>
    /// Changes the music: the old piece fades out while the new one fades in, with its intro if it has one. Of several
    /// calls the last one counts, whichever clip has loaded first.
    /// </summary>
    /// <param name="isLoadOnly">Whether the clips are only loaded, so that a later change finds them.</param>
    public cSoundPlayer UpdateBgm(int bgmId, float time, Action? endCallBack, bool isLoadOnly)
    {
        int intro = BgmTable?.GetData(bgmId)?.intro ?? 0;
        var player = intro < 1
            ? GetSoundPlayer(eSoundPlayerType.Bgm, bgmId, endCallBack) : GetMusicWithIntro(bgmId, endCallBack);
        if (!isLoadOnly) m_newestMusic = player;
        StartRoutine(ExecLoadBgm(intro, bgmId, isLoadOnly, clips =>
        {
            if (!isLoadOnly && m_newestMusic == player) StopAll(eSoundPlayerType.Bgm, time);
            // Players that don't play have to be released, because they would count as the present music.
            else player.Stop(0f);
            if (player is cSoundPlayerBgm pair) pair.Play(time, clips.Intro, clips.Main);
            else player.Play(time, clips.Main);
        }));
        return player;
    }

    /// <summary>
    /// Plays the music of a screen, or continues it if it is playing already. A piece that is still loading for
    /// another screen won't begin any more.
    /// </summary>
    /// <param name="bgmId">0 for silence.</param>
    /// <param name="time">How many seconds the fade takes.</param>
    public void ChangeBgm(int bgmId, float time = 0f)
    {
        m_newestMusic = Pool(eSoundPlayerType.Bgm).Find(audio =>
            audio is { Using: true, Player.IsEnding: false } && audio.Player.SoundDataId == bgmId)?.Player;
        if (m_newestMusic != null) return;

        if (bgmId == 0) StopAll(eSoundPlayerType.Bgm, time);
        else UpdateBgm(bgmId, time, null, isLoadOnly: false);
    }

    /// <summary>Plays music without its intro, and without ending the present music.</summary>
    public cSoundPlayer PlayBgm(int bgmId, float time, Action? endCallBack = null) =>
        PlayLoop(eSoundPlayerType.Bgm, bgmId, time, endCallBack);

    /// <summary>
    /// The number of the present music, or -1. It is the piece that was asked for last, even if the one before still
    /// plays because it is loading.
    /// </summary>
    public int GetCurrentBgm()
    {
        if (m_newestMusic is { IsUsing: true, IsEnding: false }) return m_newestMusic.SoundDataId;

        var pool = Pool(eSoundPlayerType.Bgm);
        var current = pool.Find(static audio => audio is { Using: true, Player.IsPlaying: true })
            ?? pool.Find(static audio => audio.Using);
        return current?.Player?.SoundDataId ?? -1;
    }

    /// <summary>Whether a piece is playing or loading.</summary>
    public bool IsPlayBgm(int playIndex) =>
        Pool(eSoundPlayerType.Bgm).Exists(audio => audio.Using && audio.Player?.SoundDataId == playIndex);

    cSoundPlayerBgm GetMusicWithIntro(int id, Action? endCallBack)
    {
        var intro = GetAudio(eSoundPlayerType.IntroBgm);
        var main = GetAudio(eSoundPlayerType.Bgm);
        var player = new cSoundPlayerBgm(eSoundPlayerType.Bgm, id, intro.Audio, main.Audio, () =>
        {
            endCallBack?.Invoke();
            intro.Free();
            main.Free();
        }, setter => intro.VolumeRateAction = main.VolumeRateAction = setter);
        main.VolumeRateAction?.Invoke(GetVolumeRate(eSoundPlayerType.Bgm));
        main.Player = player;
        return player;
    }

    IEnumerator ExecLoadBgm(int introId, int mainId, bool isLoadOnly, Action<MusicClips> callback)
    {
        bool isKnown = m_loadedAhead?.Id == mainId;
        var clips = isKnown ? m_loadedAhead! : new(mainId);
        m_loadedAhead = isLoadOnly ? clips : null;
        if (!isKnown)
        {
            if (introId > 0) yield return Load(introId, eSoundPlayerType.IntroBgm, clip => clips.Intro = clip);
            if (mainId > 0) yield return Load(mainId, eSoundPlayerType.Bgm, clip => clips.Main = clip);
            clips.IsLoaded = true;
        }
        while (!clips.IsLoaded) yield return null;

        callback(clips);

        // Music needs far more memory than anything else on a screen, so it isn't kept in the cache.
        static Routine? Load(int id, eSoundPlayerType type, Action<AudioClip?> done) =>
            GeneralResourceLoader.Instance.LoadAssetAsync(type.GetSoundPath(id), useCache: false, done);
    }

    sealed class MusicClips(int id)
    {
        public int Id => id;
        public AudioClip? Intro { get; set; }
        public AudioClip? Main { get; set; }
        public bool IsLoaded { get; set; }
    }
}
