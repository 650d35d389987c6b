using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>Lets some time pass. It is left out while the reader skips.</summary>
public sealed class WaitStep : ScenarioStep
{
    public float seconds;

    public override IEnumerator Play(ScenarioEngine engine) => engine.Pause(seconds);
}
