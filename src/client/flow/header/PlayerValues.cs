namespace kvo.client.flow;

/// <summary>The player's values that both headers show, and callbacks for their changes.</summary>
static class PlayerValues
{
    public static long Gold => cWalletManager.Instance.GetValue("point", "gold");

    /// <summary>The player's stones, free and paid ones together.</summary>
    public static long Stone => cWalletManager.Instance.GetValue("point", "stone");

    public static void Follow(Component owner, Action showUser, Action showWallet)
    {
        UserData.Instance.SubScribe(_ => showUser(), owner,
            UserData.Param.PlayerName, UserData.Param.Level, UserData.Param.Exp, UserData.Param.Stamina,
            UserData.Param.MaxStamina);
        cWalletManager.Instance.SubScribe(changed =>
        {
            if (changed.Any(
                static entry => entry is { Category: "point", Name: "gold" or "stone" or "free_coin" or "paid_coin" }))
                showWallet();
        }, owner);
    }
}
