namespace kvo.client.ui;

public static class eRewardItemViewPopupPrefabDataExpand
{
    /// <summary>The path of the popup's template; empty for kinds without one.</summary>
    public static string GetPrefabPath(this eRewardItemViewPopupWindowType type) => type switch
    {
        eRewardItemViewPopupWindowType.Single => "UI/Common/RewardItemViewPopup.prefab",
        eRewardItemViewPopupWindowType.Multi => "UI/Common/RewardItemsViewPopup.prefab",
        _ => "",
    };
}
