namespace kvo.client;

/// <summary>The formats of dates in the game, and one distance.</summary>
public static class D
{
    /// <summary>How far above the finger a unit is drawn while it is dragged over the field.</summary>
    public static readonly Vector3 BATTLE_CHARACTER_PLACEMENT_POSITION = new(0f, 0.2f, 0f);

    public const string DATE_FORMAT = "yyyy年M月d日 H時mm分";
    public const string DATE_FORMAT_MICRO = "yyyy年M月d日\nH時mm分";
    public const string DATE_FORMAT_NO_SECOND = "M月d日 H時mm分";
    public const string DATE_FORMAT_NOTIFICATION = "yyyy-MM-dd HH:mm:ss";
    public const string DATE_FORMAT_BUG_REPORT_PATH = "yyyy/MM/dd";
    public const string DATE_FORMAT_BATTLE_LOG = "yyyy年MM月dd日 HH:mm:ss";
    public const string DATE_FORMAT_YMD = "yyyy/M/d";
    public const string DATE_FORMAT_YMD_HM = "yyyy/M/d H:mm";
    public const string DATE_FORMAT_HM = "HH:mm";
    public const string DATE_FORMAT_H = "{0:D2}";
    public const string DATE_FORMAT_M = "{0:D2}";
}
