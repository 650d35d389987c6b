namespace kvo.client.battle.logs;

/// <summary>The player's last battles. The list is asked for once, and again after a new battle; logs that were read stay while it names them.</summary>
public sealed class BattleLogCache
{
    readonly Dictionary<string, string> logs = [];
    IReadOnlyList<BattleLogInfo>? infos;

    /// <summary>Calls back at once when the list is there. Never after a failure: the player has been told.</summary>
    public void LoadInfoAsync(Action<IReadOnlyList<BattleLogInfo>> onCompleted)
    {
        if (infos != null)
        {
            onCompleted(infos);
            return;
        }
        ServerAccessManager.Instance.GetBattleLogInfoAll(reply =>
        {
            infos = [.. reply.battleLogs.Select(static record => new BattleLogInfo(record))];
            foreach (string gone in logs.Keys.Except(infos.Select(static info => info.FileName)).ToArray()) logs.Remove(gone);
            onCompleted(infos);
        }, null);
    }

    public void LoadLogAsync(string filename, Action<string> onCompleted)
    {
        if (logs.TryGetValue(filename, out string? known))
        {
            onCompleted(known);
            return;
        }
        var server = ServerAccessManager.Instance;
        server.GetBattleLogUrl(filename, reply => server.GetBattleLogData(reply.logUrl, text => onCompleted(logs[filename] = text), null), null);
    }

    public void ClearCache() => infos = null;
}
