/*
 * Looks names up in the cast, both for the figures to load and for the row on stage.
 */
using System.Collections;

namespace kvo.engine.scenario.steps;

/// <summary>Shows exactly these characters from now on, from left to right.</summary>
public sealed class StageStep : ScenarioStep
{
    public List<string> people = [];

    public override IEnumerable<ScenarioNeed> NeedsOf(ScenarioCast cast) =>
        PeopleOf(cast).Select(static person => new ScenarioNeed(person.figure, eScenarioFile.Object));

    public override IEnumerator Play(ScenarioEngine engine) =>
        engine.Stage.ShowPeople(engine, [.. PeopleOf(engine.Cast)]);

    /// <summary>
    /// OfType drops the nulls of unknown names: with one of three unknown, two stand in the row for
    /// two.
    /// </summary>
    IEnumerable<ScenarioPerson> PeopleOf(ScenarioCast cast) => people.Select(cast.Find).OfType<ScenarioPerson>();
}
