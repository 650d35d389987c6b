using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>Changes the colours over the stage. Clear colours remove the present ones.</summary>
public sealed class FadeStep : ScenarioStep
{
    /// <summary>Behind the characters.</summary>
    public Color behind = Color.Clear;

    /// <summary>Over the characters.</summary>
    public Color over = Color.Clear;

    public override IEnumerator Play(ScenarioEngine engine)
    {
        engine.Message.Hide();
        return engine.Stage.Fade(engine, behind, over);
    }
}
