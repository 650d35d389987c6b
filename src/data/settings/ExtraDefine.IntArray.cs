namespace kvo.database;

public static partial class ExtraDefine
{
    /// <summary>Keys of values that are lists of whole numbers.</summary>
    public enum IntArray
    {
        Game_PlayerProp_LoadingUnit = 0,
        Game_PlayerInitial_StartingUnits = 1,
        Game_PlayerInitial_ReserveUnits = 2,
        Game_PlayerInitial_ReserveBoms = 3,
        Game_Quest_RegularRewardBoost = 4,
    }
}
