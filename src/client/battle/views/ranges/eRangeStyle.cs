namespace kvo.client.battle;

/// <summary>The colours in which a reach is shown.</summary>
public enum eRangeStyle
{
    None = 0,
    Normal = 1,

    /// <summary>A place where no unit can be placed.</summary>
    OutRange = 2,
    SkillRange = 3,
    SpecialRange = 4,

    /// <summary>The area that a special action will hit.</summary>
    SpecialActionRange = 5,
}

public static class cRangeTypeExpand
{
    /// <summary>The template of each style; the first one has none.</summary>
    static readonly string[] StylePaths = ["", "1", "0", "2", "3", "4"];

    extension(eRangeShape shape)
    {
        /// <summary>How many pieces the picture of a shape has, without the middle of a cross.</summary>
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
