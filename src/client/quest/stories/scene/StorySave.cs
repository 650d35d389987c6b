namespace kvo.client.quest;

/// <summary>A place in a story. Names of class and fields stand in the save files.</summary>
public sealed class StorySave
{
    List<string> m_scenarioNames = [];
    int m_position;

    public StorySave() { }

    /// <param name="scenarioNames">The scenario that is told, and those that follow it.</param>
    /// <param name="position">The line of the first one.</param>
    public StorySave(List<string> scenarioNames, int position) =>
        (m_scenarioNames, m_position) = (scenarioNames, position);

    public IReadOnlyList<string> ScenarioNames => m_scenarioNames;
    public int Position => m_position;
}
