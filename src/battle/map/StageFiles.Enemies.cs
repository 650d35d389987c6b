namespace kvo.battle;

/// <summary>The enemies of a stage, for quest screens and for battles that load their figures.</summary>
public sealed partial class StageFiles
{
    /// <summary>Every enemy of the stage once, in the order of their arrival.</summary>
    public IReadOnlyList<int> GetAppEnemyIndexes() =>
        [.. Entries.Entries.SelectMany(GetDeploys).Select(static deploy => deploy.AppId).Distinct()];

    /// <summary>
    /// The enemies that are on the way when the battle begins, with their numbers. Later waves aren't told in advance.
    /// </summary>
    public IReadOnlyList<MapCreateElement.MapInformationData> GetEnemyInformation() =>
        [.. Entries.Entries.Where(static entry => entry.AutoBoot)
            .SelectMany(static entry => GetDeploys(entry).GroupBy(static deploy => deploy.AppId))
            .Select(static enemies => new MapCreateElement.MapInformationData
            {
                enemyIndex = enemies.Key,
                appCount = enemies.Count(),
                warningFlag = enemies.First().BossFlag,
            })];

    static IEnumerable<oMapDeployData1> GetDeploys(oMapEntryData entry) =>
        entry.Deploy.Deployments.Where(static deploy => deploy.AppId != 0).OrderBy(static deploy => deploy.Timing);
}
