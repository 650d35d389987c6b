namespace kvo.client.battle;

/// <summary>
/// Treasures on the field. The server has decided what is in them when the quest was opened. A unit that stands on a
/// chest finds its contents, and the server hears at the end what was found.
/// </summary>
public sealed partial class GameScene
{
    const int ToastDelaySteps = 12;

    static readonly HashSet<string> DroppingCategories =
        ["cost_exp", "weapon_exp", "unit_exp", "ticket", "potion", "skill_exp"];

    /// <summary>When a battle is started again, the same treasures can be found again.</summary>
    void PutDropsBack()
    {
        if (m_boot.txid == "") UserData.Instance.ClearDropItem();
        else UserData.Instance.ReturnDropItems();
    }

    /// <param name="rewardNumber">The number of the treasure in the quest's list, from 1 on.</param>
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
