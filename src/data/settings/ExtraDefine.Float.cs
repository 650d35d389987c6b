namespace kvo.database;

public static partial class ExtraDefine
{
    /// <summary>Keys of values that are fractions.</summary>
    public enum Float
    {
        App_GameApi_Timeout = 0,
        App_GameApi_RetryInterval = 1,
        Game_UnitEnhance_BonusBySameElement = 2,
    }
}
