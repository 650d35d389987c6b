using kvo.client.ui;
using kvo.engine.scene;
using kvo.engine.sound;

namespace kvo.journeys;

/// <summary>Writes down which effects and voices begin, by the names of their files, such as "se_200001".</summary>
sealed class Ear : Component
{
    /// <summary>Sounds that have been playing for longer were noted before.</summary>
    const float Beginning = 0.1f;

    public HashSet<string> Heard { get; } = [];

    public bool HearsVoice => Heard.Any(static name => !name.StartsWith("se_", StringComparison.Ordinal));

    /// <summary>Begins to listen to all sounds, whichever screen they come from.</summary>
    public static Ear Open() => SoundManager.Instance.Object.Add<Ear>();

    public bool Hears(int effect) => Heard.Contains($"se_{effect}");

    protected override void OnLateFrame()
    {
        foreach (var source in SoundManager.Instance.Object.GetAllBelow<AudioSource>())
            if (source is { IsPlaying: true, Role: not SoundRole.Backdrop, Time: < Beginning, Clip: { } clip })
                Heard.Add(Path.GetFileNameWithoutExtension(clip.Name));
    }
}
