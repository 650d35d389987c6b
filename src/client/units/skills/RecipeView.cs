namespace kvo.client.units;

/// <summary>What the next level costs, and whether the player can pay it.</summary>
public sealed class RecipeView : Component
{
    [Template] SceneObject m_parent = null!;

    /// <summary>A material, to copy from.</summary>
    [Template] CostIcon m_icon = null!;
    readonly List<CostIcon> m_icons = [];

    /// <returns>Whether there is enough of everything; without a recipe there never is.</returns>
    public bool Show(RecipeSet? recipe)
    {
        var costs = recipe?.recipe ?? [];
        m_icon.Object.IsActive = false;
        while (m_icons.Count < costs.Length) m_icons.Add(m_icon.Object.Copy(m_parent).Get<CostIcon>()!);
        for (int i = 0; i < m_icons.Count; i++) m_icons[i].Object.IsActive = i < costs.Length;

        bool isEnough = costs.Length > 0;
        for (int i = 0; i < costs.Length; i++)
        {
            long owned = cWalletManager.Instance.GetPossessCountByResourceId(costs[i].recipe);
            isEnough &= owned >= costs[i].count;
            if (cWalletManager.Instance.TryCreateWallet(costs[i].recipe, owned) is { } material)
                m_icons[i].Setup(new cIconKeysDataWallet(eIconType.ViewerItem, material), costs[i].count, owned);
        }
        return isEnough;
    }
}
