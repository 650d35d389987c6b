using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>A short sign appears over somebody's head.</summary>
public sealed class MarkStep : ScenarioStep
{
    public string person = "";
    public string text = "";

    public override IEnumerator Play(ScenarioEngine engine)
    {
        if (!engine.IsResuming) engine.Stage.Mark(person, text);
        yield break;
    }
}
