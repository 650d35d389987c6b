/*
 * Holds the enemies of a wave; the list starts empty, not null.
 */
namespace kvo.database;

public sealed class oMapDeployData
{
    List<oMapDeployData1> m_deployments = [];

    public IReadOnlyList<oMapDeployData1> Deployments => m_deployments;
}
