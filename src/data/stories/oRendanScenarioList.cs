namespace kvo.database;

/// <summary>All scenes of the game, those of a chapter side by side.</summary>
public sealed class oRendanScenarioList : DataAsset
{
    public List<oRendanScenarioData1> m_scenarios = [];

    public List<oRendanScenarioData1> ScnList => m_scenarios;

    public void Add(oRendanScenarioData1 data0) => m_scenarios.Add(data0);

    /// <summary>Puts the scenes in the order of their names.</summary>
    public void Sort() =>
        m_scenarios.Sort(static (one, other) => string.CompareOrdinal(one.m_key, other.m_key));

    public oRendanScenarioData1? GetScenario(string scnName) => m_scenarios.Find(scene => scene.m_key == scnName);
}
