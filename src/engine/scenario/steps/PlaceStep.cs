using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>Changes the place. The background noise of the old one ends.</summary>
public sealed class PlaceStep : ScenarioStep
{
    public string picture = "";

    public override IEnumerable<ScenarioNeed> NeedsOf(ScenarioCast cast) => [new(picture, eScenarioFile.Texture)];

    public override IEnumerator Play(ScenarioEngine engine)
    {
        engine.Message.Hide();
        engine.Sounds.PlayAir("", null);
        return engine.Stage.ShowPlace(engine, engine.Files.Get<Sprite>(picture));
    }
}
