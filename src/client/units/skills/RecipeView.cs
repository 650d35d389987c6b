namespace kvo.client.units;

/// <summary>What the next level costs, and whether the player can pay it.</summary>
public sealed class RecipeView : Component
{
    [Template] SceneObject m_parent = null!;

    /// <summary>Copied for each material.</summary>
    [Template] CostIcon m_icon = null!;

    /// <summary>The price in gold has its own place, because its numbers are long.</summary>
    [Template] CostIcon m_gold = null!;
    readonly List<CostIcon> m_icons = [];

    /// <returns>Whether the player has enough of everything. False without a recipe.</returns>
    public bool Show(RecipeSet? recipe)
    {
        var costs = recipe?.recipe ?? [];
        var materials = Array.FindAll(costs, static cost => cost.recipe != cWalletManager.GoldRid);
        m_icon.Object.IsActive = false;
        while (m_icons.Count < materials.Length) m_icons.Add(m_icon.Object.Copy(m_parent).Get<CostIcon>()!);
        for (int i = 0; i < m_icons.Count; i++) m_icons[i].Object.IsActive = i < materials.Length;
        m_gold.Object.IsActive = materials.Length < costs.Length;

        bool isEnough = costs.Length > 0;
        for (int i = 0; i < materials.Length; i++) isEnough &= Show(m_icons[i], materials[i]);
        foreach (var price in costs.Except(materials)) isEnough &= Show(m_gold, price);
        return isEnough;
    }

    /// <returns>Whether the player has enough of it.</returns>
    static bool Show(CostIcon icon, RecipeBase cost)
    {
        long owned = cWalletManager.Instance.GetPossessCountByResourceId(cost.recipe);
        if (cWalletManager.Instance.TryCreateWallet(cost.recipe, owned) is { } wallet)
            icon.Setup(new cIconKeysDataWallet(eIconType.ViewerItem, wallet), cost.count, owned);
        return owned >= cost.count;
    }
}
