namespace kvo.client.battle;

public sealed partial class HomeWindowPageBattleLog
{
    /// <summary>Opens the album with the battles that the server has kept.</summary>
    public static void Open() => UserData.Instance.BattleLog.LoadInfoAsync(static logs =>
        WindowPageManager.Instance.OpenDialog<HomeWindowPageBattleLog>(
            "UI/BattleLog/BattleLogDialog.prefab", page => page.Setup(logs), onlyOnce: true));
}
