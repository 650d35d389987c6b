namespace kvo.client.battle;

/// <summary>What a reach looks like when it is shown.</summary>
public enum eRangeStyle
{
    None = 0,
    Normal = 1,

    /// <summary>Nobody can be placed there.</summary>
    OutRange = 2,
    SkillRange = 3,
    SpecialRange = 4,

    /// <summary>Where a special action will fall.</summary>
    SpecialActionRange = 5,
}

public static class cRangeTypeExpand
{
    /// <summary>One for each style; the first has none.</summary>
    static readonly string[] StylePaths = ["", "1", "0", "2", "3", "4"];

    extension(eRangeShape shape)
    {
        /// <summary>Of how many pieces its picture consists, the middle of a cross aside.</summary>
        public int NeedObjCount => shape switch
        {
            eRangeShape.Cross => 4,
            > eRangeShape.None and <= eRangeShape.CrossCenter => 1,
            _ => 0,
        };

        public string GetPrefabPath(eRangeStyle style) =>
            $"Battle/Btl_Range/Btl_Range_{GetPrefabPrefix(shape)}{StylePaths[(int)style]}.prefab";
    }

    static string GetPrefabPrefix(eRangeShape shape) => shape switch
    {
        eRangeShape.Circle => "Circle_",
        eRangeShape.Square or eRangeShape.Rect or eRangeShape.Laser => "Rect_",
        eRangeShape.Cross => "CrossEnd_",
        eRangeShape.CrossCenter => "CrossCenter_",
        _ => "",
    };
}
