using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>Shows a short sign over a character's head.</summary>
public sealed class MarkStep : ScenarioStep
{
    public string person = "";
    public string text = "";

    /// <summary>The mood that comes with the sign; empty to leave the face as it is.</summary>
    public string mood = "";

    public override IEnumerator Play(ScenarioEngine engine)
    {
        if (mood.Length > 0) engine.Stage.SetMood(person, mood);
        if (!engine.IsResuming) engine.Stage.Mark(person, text);
        yield break;
    }
}
