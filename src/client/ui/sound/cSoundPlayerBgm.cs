/*
 * Plays an intro and a main clip on two audio sources as one sound. ExecPlay schedules the main
 * clip for the intro's end, then waits until the sound is stopped or runs out. The overrides pass
 * stops and volumes on to both sources, so a fade that spans the handover stays even.
 */
using System.Collections;

namespace kvo.client.ui;

/// <summary>Music with an intro. The intro plays once, and the piece follows without a gap and repeats.</summary>
public sealed class cSoundPlayerBgm(
    eSoundPlayerType playType, int soundDataId, AudioSource introAudio, AudioSource audio, Action endAction,
    Action<Action<float>>? registerVolumeRate)
    : cSoundPlayer(playType, soundDataId, audio, endAction, registerVolumeRate)
{
    AudioSource? m_introAudio = introAudio;

    public void Play(float fadeTime, AudioClip? intro_clip, AudioClip? clip) =>
        SoundManager.Instance.StartRoutine(ExecPlay(fadeTime, intro_clip, clip));

    public override void AudioStop()
    {
        base.AudioStop();
        m_introAudio?.Stop();
    }

    public override void SetVolume(float volume)
    {
        base.SetVolume(volume);
        ApplyVolume(m_introAudio);
    }

    public override void SetVolumeRate(float volumeRate)
    {
        base.SetVolumeRate(volumeRate);
        ApplyVolume(m_introAudio);
    }

    protected override void End()
    {
        // Cleared before the base runs the end action, after which the sources may serve another
        // sound; ApplyVolume skips null.
        m_introAudio = null;
        base.End();
    }

    IEnumerator ExecPlay(float fadeTime, AudioClip? intro_clip, AudioClip? clip)
    {
        if (!Begin(intro_clip != null && clip != null)) yield break;

        var intro = m_introAudio!;
        var main = Audio!;
        SetVolume(0f);
        intro.Clip = intro_clip;
        main.Clip = clip;
        double start = Clock.AudioNow;
        intro.Play();
        main.PlayAt(intro.EndTime);
        yield return FadeVolume(0f, PlayType.GetDefaultVolume(), fadeTime);

        // Without looping, an intro of 10 s and a main clip of 60 s end 70 s after the start.
        // During a fade-out the loop keeps running, because IsStopped turns true only once the
        // fade is over.
        while (!IsStopped && (main.Loop || Clock.AudioNow - start < intro_clip!.Length + clip!.Length))
            yield return null;

        SetVolume(PlayType.GetDefaultVolume());
        intro.Clip = null;
        main.Clip = null;
        End();
    }
}
