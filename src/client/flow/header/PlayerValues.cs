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

/// <summary>Hides some objects and returns an action that restores their state.</summary>
static class HiddenObjects
{
    public static Action Hide(params SceneObject[] objects)
    {
        var before = Array.ConvertAll(objects, static target => target.IsActive);
        foreach (var target in objects) target.IsActive = false;
        return () =>
        {
            for (int i = 0; i < objects.Length; i++)
                if (Life.IsAlive(objects[i])) objects[i].IsActive = before[i];
        };
    }
}
