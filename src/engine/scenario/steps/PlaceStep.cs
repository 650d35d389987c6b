using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>The scene goes on somewhere else. The air of the old place stays behind.</summary>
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
