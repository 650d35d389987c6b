/*
 * The owner gives the address and the end action and then calls Play; the first frame sets size,
 * picture and volume. The film's end and a tap both lead into one shared fade.
 */
using System.Collections;
using kvo.engine.video;

namespace kvo.ui.title;

/// <summary>A film on a picture. At its end or after a tap it fades out and calls back once.</summary>
public sealed class DrawMovie : Component
{
    const int Width = 1280, Height = 720;

    [Template] float m_soundVolumeRate = 0.8f;
    Routine? m_endCoroutine;

    public Action OnClick
    {
        // Assigning adds handlers and replaces none, so it is meant to be set once per film.
        set
        {
            Get<VideoPlayer>()!.Ended += () => StartEnd(value);
            Get<Button>()!.Click.Add(() => StartEnd(value));
        }
    }

    public void SetURL(string url) => Get<VideoPlayer>()!.Address = url;

    public void Play()
    {
        Get<TextureView>()!.Enabled = true;
        var player = Get<VideoPlayer>()!;
        player.Enabled = true;
        player.Play();
    }

    public void Stop()
    {
        var player = Get<VideoPlayer>()!;
        player.Stop();
        player.Enabled = false;
        Get<TextureView>()!.Enabled = false;
    }

    protected override void OnFirstFrame()
    {
        Object.Place.Size = new Vector2(Width, Height);
        var player = Get<VideoPlayer>()!;
        player.View = Get<TextureView>();
        // The rates are multiplied: 0.5 for Bgm with the usual 0.8 gives 0.4.
        player.Volume = SoundManager.Instance.GetVolumeRate(eSoundPlayerType.Bgm) * m_soundVolumeRate;
    }

    /// <summary>
    /// The field is never reset, so a tap during the fade starts no second one.
    /// </summary>
    void StartEnd(Action onEnd) => m_endCoroutine ??= StartRoutine(End(onEnd));

    IEnumerator End(Action? on_end)
    {
        // Ten frames, with alpha from 1 down to about 0.1.
        for (float rate = 0f; rate < 1f; rate += 0.1f)
        {
            Get<FadeGroup>()!.Alpha = 1f - rate;
            yield return null;
        }
        on_end?.Invoke();
        Stop();
    }
}
