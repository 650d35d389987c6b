/*
 * Starts a loaded clip on an idle source, so that it can overlap earlier effects.
 */
using System.Collections;
using kvo.engine.sound;

namespace kvo.engine.scenario.steps;

/// <summary>Plays a sound without waiting for its end.</summary>
public sealed class SoundStep : ScenarioStep
{
    public string sound = "";

    public override IEnumerable<ScenarioNeed> NeedsOf(ScenarioCast cast) => [new(sound, eScenarioFile.Sound)];

    public override IEnumerator Play(ScenarioEngine engine)
    {
        // A file that failed gives null here, and PlaySound then stays silent.
        if (!engine.IsHurrying) engine.Sounds.PlaySound(engine.Files.Get<AudioClip>(sound));
        yield break;
    }
}
