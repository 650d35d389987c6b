/*
 * Carries one change of a stage to a placed thing, with a switch for its state.
 */
namespace kvo.database;

public sealed class oMapObjectAddData1
{
    int m_addId;
    int m_deployId;
    bool m_enabled;

    public int AddId => m_addId;
    public int DeployId => m_deployId;
    public bool Enabled => m_enabled;
}
