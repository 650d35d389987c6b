using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>Nothing happens for a while. Only who skips misses it.</summary>
public sealed class WaitStep : ScenarioStep
{
    public float seconds;

    public override IEnumerator Play(ScenarioEngine engine) => engine.Pause(seconds);
}
