using System.Collections;

namespace kvo.engine.scenario;

/// <summary>
/// A line of a scene: something to see, to hear or to read. To write one, name the files that it needs, and let the
/// stage, the sounds or the message show it. The next line follows when <see cref="Play"/> has ended.
/// </summary>
public abstract class ScenarioStep
{
    public virtual IEnumerable<ScenarioNeed> NeedsOf(ScenarioCast cast) => [];

    public abstract IEnumerator Play(ScenarioEngine engine);
}

/// <summary>A file that a scene needs, by the path that the scene gives it.</summary>
public readonly record struct ScenarioNeed(string Path, eScenarioFile Type);
