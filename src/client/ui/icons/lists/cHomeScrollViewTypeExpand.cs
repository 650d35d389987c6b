namespace kvo.client.ui;

/// <summary>The templates of the different lists of icons, and their default settings.</summary>
public static class cHomeScrollViewTypeExpand
{
    const string HomeTemplate = "UI/ScrollView/ScrollView_Home.prefab";

    static readonly eIconType[] Characters =
        [eIconType.Unit, eIconType.PictureUnit, eIconType.NovelUnit, eIconType.FollowerUnit, eIconType.UnitList,
            eIconType.EnemyPicture];

    /// <summary>The path of the list's template; empty for kinds without one.</summary>
    public static string GetPrefabPath(this eHomeScrollViewType type) => type switch
    {
        eHomeScrollViewType.Normal or eHomeScrollViewType.Item or eHomeScrollViewType.Interact => HomeTemplate,
        eHomeScrollViewType.Picture => "UI/ScrollView/ScrollView_Picture.prefab",
        _ => "",
    };

    public static IReadOnlyList<eIconType> GetDisplayItem(this eHomeScrollViewType type) => type switch
    {
        eHomeScrollViewType.Normal or eHomeScrollViewType.Picture or eHomeScrollViewType.Interact => Characters,
        eHomeScrollViewType.Item => [eIconType.PossItem, eIconType.PossEquip],
        _ => [],
    };
}
