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

    /// <returns>Why there can be no next level: something is missing, or there is no recipe for it. Null if the player
    /// has enough of everything.</returns>
    public string? Show(RecipeSet? recipe)
    {
        var costs = recipe?.recipe ?? [];
        var materials = Array.FindAll(costs, static cost => cost.recipe != cWalletManager.GoldRid);
        m_icon.Object.IsActive = false;
        while (m_icons.Count < materials.Length) m_icons.Add(m_icon.Object.Copy(m_parent).Get<CostIcon>()!);
        for (int i = 0; i < m_icons.Count; i++) m_icons[i].Object.IsActive = i < materials.Length;
        m_gold.Object.IsActive = materials.Length < costs.Length;

        string? refusal = costs.Length > 0 ? null : cMessageExpand.GetText(eMessage.MAXIMUM_SKILL_LEVEL);
        for (int i = 0; i < materials.Length; i++) refusal = Show(m_icons[i], materials[i]) ?? refusal;
        foreach (var price in costs.Except(materials)) refusal = Show(m_gold, price) ?? refusal;
        return refusal;
    }

    /// <returns>Null if the player has enough of it.</returns>
    static string? Show(CostIcon icon, RecipeBase cost)
    {
        long owned = cWalletManager.Instance.GetPossessCountByResourceId(cost.recipe);
        if (cWalletManager.Instance.TryCreateWallet(cost.recipe, owned) is not { } wallet)
            return owned >= cost.count ? null : cMessageExpand.GetText(eMessage.SHORTAGE_MATERIAL);

        var thing = new cIconKeysDataWallet(eIconType.ViewerItem, wallet);
        icon.Setup(thing, cost.count, owned);
        return owned >= cost.count ? null : cMessageExpand.GetText(eMessage.GACHA_SHORTAGE, thing.GetIconName());
    }
}
