namespace kvo.client.shell;

public static class cHomeStateDataExpand
{
    /// <summary>Stories, quests and draws have a background of their own; all others share the home's.</summary>
    public static eHomeStateData GetHomeBackgroundState(eHomeStateData state) => state switch
    {
        eHomeStateData.Unit or eHomeStateData.Shop or eHomeStateData.Menu or eHomeStateData.Mission or eHomeStateData.Deck => eHomeStateData.Home,
        _ => state,
    };

    public static bool IsSameBackground(eHomeStateData a, eHomeStateData b) => GetHomeBackgroundState(a) == GetHomeBackgroundState(b);

    /// <summary>The row of the header titles.</summary>
    public static int GetHomeHeaderTitleId(eHomeStateData state) => (int)state;
}
