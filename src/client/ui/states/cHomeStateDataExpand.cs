namespace kvo.client.ui;

public static class cHomeStateDataExpand
{
    /// <summary>The template of a state's screens; empty for numbers that name none.</summary>
    public static string GetWindowStatePrefabPath(eHomeStateData state) =>
        state != eHomeStateData.None && Enum.IsDefined(state) ? $"UI/Home/Home_{state}.prefab" : "";

    /// <summary>
    /// The tab whose background is shown. Stories, quests and draws have their own; all others use the home's.
    /// </summary>
    public static eHomeStateData GetHomeBackgroundState(eHomeStateData state) => state switch
    {
        eHomeStateData.Unit or eHomeStateData.Shop or eHomeStateData.Menu or eHomeStateData.Mission
            or eHomeStateData.Deck => eHomeStateData.Home,
        _ => state,
    };

    public static bool IsSameBackground(eHomeStateData a, eHomeStateData b) =>
        GetHomeBackgroundState(a) == GetHomeBackgroundState(b);

    /// <summary>The number of the tab's title among the header's texts.</summary>
    public static int GetHomeHeaderTitleId(eHomeStateData state) => (int)state;
}
