namespace kvo.client.battle;

/// <summary>
/// What lies in the chests of the field. The server has settled it when the quest was opened; whoever stands on a chest
/// finds it, and at the end the server hears what was found.
/// </summary>
public sealed partial class GameScene
{
    const int ToastDelaySteps = 12;

    static readonly HashSet<string> DroppingCategories =
        ["cost_exp", "weapon_exp", "unit_exp", "ticket", "potion", "skill_exp"];

    /// <summary>A battle that is begun again can drop the same things again.</summary>
    void PutDropsBack()
    {
        if (m_boot.txid == "") UserData.Instance.ClearDropItem();
        else UserData.Instance.ReturnDropItems();
    }

    /// <param name="rewardNumber">Which of the quest's drops lies there, from 1 on.</param>
    internal void FindTreasure(int rewardNumber)
    {
        if (Quest.Row.droptable.Rewards.ElementAtOrDefault(rewardNumber - 1) is not { } drop
            || !DroppingCategories.Contains(drop.Category))
            return;
        if (!UserData.Instance.AddDropItem(drop.GetRid())) return;

        string name = cWalletManager.Instance.GetWalletName(drop.Category, drop.Name) ?? "";
        string found = cMessageExpand.GetText(eMessage.TOAST_GET_TREASURE, name);
        Reserve(ToastDelaySteps, () => cToastTypeExpand.MakeToast(eToastType.Bottom, found));
    }
}
