using System.Collections;
using kvo.engine.sound;

namespace kvo.engine.scenario.steps;

/// <summary>An actor or the narrator says something.</summary>
public sealed class SpeechStep : ScenarioStep
{
    /// <summary>Who speaks; empty for the narrator.</summary>
    public string speaker = "";

    /// <summary>The name that is shown instead of the speaker's; empty for the speaker's own.</summary>
    public string title = "";
    public string mood = "";
    public string text = "";

    /// <summary>The sound of the voice, or none.</summary>
    public string voice = "";

    /// <summary>
    /// Whether readers can keep their place here, in scenes where that isn't possible at every line.
    /// </summary>
    public bool isSavePoint;

    public override IEnumerable<ScenarioNeed> NeedsOf(ScenarioCast cast) =>
        voice.Length > 0 ? [new(voice, eScenarioFile.Sound)] : [];

    public override IEnumerator Play(ScenarioEngine engine)
    {
        engine.Stage.Speak(speaker.Length > 0 ? speaker : null, mood);
        if (voice.Length > 0 && !engine.IsHurrying) engine.Sounds.PlayVoice(engine.Files.Get<AudioClip>(voice));
        string name = title.Length > 0 ? title : engine.Cast.Find(speaker)?.title ?? "";
        return engine.Say(new ScenarioLine(name, text), isSavePoint);
    }
}
