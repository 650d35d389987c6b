using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// One sound that was requested. It gets an audio source at once and its clip later. It ends by itself, or after <see
/// cref="Stop"/>, and then releases the source. Its routines run on the sound manager, so that they outlive the screen
/// that asked.
/// </summary>
public class cSoundPlayer
{
    readonly Action m_endAction;
    AudioSource? m_audio;
    Routine? m_stopping;
    bool m_isStop;
    float m_volumeRate = 1f;
    float m_volume;

    /// <param name="registerVolumeRate">Receives the method that the manager calls when the volume has
    /// changed.</param>
    public cSoundPlayer(eSoundPlayerType playType, int soundDataId, AudioSource audio, Action endAction,
        Action<Action<float>>? registerVolumeRate)
    {
        PlayType = playType;
        SoundDataId = soundDataId;
        m_audio = audio;
        m_endAction = endAction;
        registerVolumeRate?.Invoke(SetVolumeRate);
    }

    public eSoundPlayerType PlayType { get; }

    /// <summary>
    /// The number of the sound, or the unit's resource id for voices. It is -1 when the sound has ended.
    /// </summary>
    public int SoundDataId { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>Whether the sound is in use: from the request until its end.</summary>
    public bool IsUsing { get; private set; } = true;

    /// <summary>Whether the sound was stopped, even if it is still fading out or loading.</summary>
    public bool IsEnding => m_isStop || m_stopping is { IsRunning: true };

    /// <summary>How many seconds it has played since the fade-in.</summary>
    public float CalcTime { get; private set; }

    protected AudioSource? Audio => m_audio;
    protected bool IsStopped => m_isStop;

    public void Play(float fadeTime, AudioClip? clip) => SoundManager.Instance.StartRoutine(ExecPlay(fadeTime, clip));

    /// <summary>Fades the sound out. If its clip is still loading, it doesn't begin.</summary>
    public void Stop(float fadeTime)
    {
        // A second fade would begin at full volume again.
        if (m_stopping is { IsRunning: true } && fadeTime > 0f) return;

        m_stopping?.Stop();
        if (IsPlaying) m_stopping = SoundManager.Instance.StartRoutine(ExecStop(fadeTime));
        else m_isStop = true;
    }

    /// <summary>Plays the sound from its beginning, and cancels its end if it was fading out.</summary>
    public void Replay()
    {
        m_stopping?.Stop();
        m_isStop = false;
        CalcTime = 0f;
        if (m_audio == null) return;

        if (IsPlaying) SetVolume(PlayType.GetDefaultVolume());
        m_audio.Play();
    }

    public virtual void AudioStop() => m_audio?.Stop();

    public virtual void SetVolume(float volume)
    {
        m_volume = volume;
        ApplyVolume(m_audio);
    }

    /// <summary>Applies the player's volume for this kind of sound.</summary>
    public virtual void SetVolumeRate(float volumeRate)
    {
        m_volumeRate = volumeRate;
        ApplyVolume(m_audio);
    }

    protected void ApplyVolume(AudioSource? audio)
    {
        if (Life.IsAlive(audio)) audio.Volume = m_volumeRate * m_volume;
    }

    /// <summary>Marks the sound as playing. False when there is nothing to play; the sound has ended then.</summary>
    protected bool Begin(bool hasClips)
    {
        IsPlaying = true;
        if (!hasClips) Log.Info("clip data is not found.");
        if (hasClips && !m_isStop) return true;

        End();
        return false;
    }

    protected virtual void End()
    {
        SoundDataId = -1;
        m_audio = null;
        m_endAction();
        IsPlaying = IsUsing = false;
    }

    /// <summary>Each frame counts as one step, so that a fade always has the same number of steps.</summary>
    protected IEnumerator FadeVolume(float startVolume, float endVolume, float time)
    {
        for (float elapsed = 0f; elapsed < time && m_audio != null;)
        {
            elapsed += Clock.StepLength;
            SetVolume(float.Lerp(startVolume, endVolume, Math.Min(elapsed / time, 1f)));
            yield return null;
        }
        SetVolume(endVolume);
    }

    IEnumerator ExecPlay(float fadeTime, AudioClip? clip)
    {
        if (!Begin(clip != null)) yield break;

        SetVolume(0f);
        m_audio!.Clip = clip;
        m_audio.Play();
        yield return FadeVolume(0f, PlayType.GetDefaultVolume(), fadeTime);

        for (CalcTime = 0f; !m_isStop && (m_audio.Loop || CalcTime < clip!.Length); CalcTime += Clock.UnscaledFrameTime)
            yield return null;

        SetVolume(PlayType.GetDefaultVolume());
        m_audio.Clip = null;
        End();
    }

    IEnumerator ExecStop(float fadeTime)
    {
        yield return FadeVolume(PlayType.GetDefaultVolume(), 0f, fadeTime);
        AudioStop();
        m_isStop = true;
    }
}
