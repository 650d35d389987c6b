namespace kvo.battle;

/// <summary>Whom a stage calls: quest screens show them, and a battle loads their figures.</summary>
public sealed partial class StageFiles
{
    /// <summary>Every enemy of the stage once, in the order in which they come.</summary>
    public IReadOnlyList<int> GetAppEnemyIndexes() =>
        [.. Entries.Entries.SelectMany(GetDeploys).Select(static deploy => deploy.AppId).Distinct()];

    /// <summary>Who is on the way when the battle begins, and how many of them. Later waves are a surprise.</summary>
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
