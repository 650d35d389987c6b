/*
 * Sets the stage shaking and ends at once, so the shake runs on beside later steps.
 */
using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>Shakes the ground.</summary>
public sealed class ShakeStep : ScenarioStep
{
    public override IEnumerator Play(ScenarioEngine engine)
    {
        if (!engine.IsHurrying) engine.Stage.Shake();
        yield break;
    }
}
