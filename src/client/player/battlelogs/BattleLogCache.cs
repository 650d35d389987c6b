namespace kvo.client.player;

/// <summary>
/// The player's last battles. Their list is requested once, and again after a new battle. Recordings that were loaded
/// are kept as long as the list contains them.
/// </summary>
public sealed class BattleLogCache
{
    readonly Dictionary<string, string> logs = [];

    /// <summary>The list of battles; null until it has been requested.</summary>
    public IReadOnlyList<BattleLogInfo>? Infos { get; private set; }

    /// <summary>Where the list stood when a battle was watched, until the player is back from it.</summary>
    public Vector2? Place { get; set; }

    public IReadOnlyList<BattleLogInfo> SetInfos(IEnumerable<BattleLogInfo> infos)
    {
        Infos = [.. infos];
        foreach (string gone in logs.Keys.Except(Infos.Select(static info => info.FileName)).ToArray())
            logs.Remove(gone);
        return Infos;
    }

    public string? FindLog(string filename) => logs.GetValueOrDefault(filename);
    public string AddLog(string filename, string text) => logs[filename] = text;
    public void ClearCache() => Infos = null;
}
