namespace kvo.client.quest;

/// <summary>
/// A place in a story. Save files contain the names of this class and its fields, so they can't be renamed.
/// </summary>
public sealed class StorySave
{
    List<string> m_scenarioNames = [];
    int m_position;

    public StorySave() { }

    /// <param name="scenarioNames">The present scenario and those that follow it.</param>
    /// <param name="position">The line in the present scenario.</param>
    public StorySave(List<string> scenarioNames, int position) =>
        (m_scenarioNames, m_position) = (scenarioNames, position);

    public IReadOnlyList<string> ScenarioNames => m_scenarioNames;
    public int Position => m_position;
}
