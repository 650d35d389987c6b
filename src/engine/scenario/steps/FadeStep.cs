using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>Colours lie over the stage from now on; clear ones take away what lay there.</summary>
public sealed class FadeStep : ScenarioStep
{
    /// <summary>Lies behind the people.</summary>
    public Color behind = Color.Clear;

    /// <summary>Lies over the people.</summary>
    public Color over = Color.Clear;

    public override IEnumerator Play(ScenarioEngine engine)
    {
        engine.Message.Hide();
        return engine.Stage.Fade(engine, behind, over);
    }
}
