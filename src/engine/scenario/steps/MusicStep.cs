using System.Collections;
using kvo.engine.sound;

namespace kvo.engine.scenario.steps;

/// <summary>Changes the music.</summary>
public sealed class MusicStep : ScenarioStep
{
    /// <summary>The sound; empty for silence.</summary>
    public string sound = "";

    /// <summary>Whether it is the background noise of the place, which is heard beside the music.</summary>
    public bool isAir;

    public override IEnumerable<ScenarioNeed> NeedsOf(ScenarioCast cast) =>
        sound.Length > 0 ? [new(sound, eScenarioFile.Sound)] : [];

    public override IEnumerator Play(ScenarioEngine engine)
    {
        var clip = sound.Length > 0 ? engine.Files.Get<AudioClip>(sound) : null;
        if (isAir) engine.Sounds.PlayAir(sound, clip);
        else engine.Sounds.PlayMusic(sound, clip);
        yield break;
    }
}
