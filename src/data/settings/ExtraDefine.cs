/*
 * Groups enumerations that settings and tables share: target orders, weather and sounds. The class
 * is partial, and the key enumerations nested in it select the GetData overload of Property that
 * reads the matching kind of value.
 */
namespace kvo.database;

/// <summary>The keys of the property sheet, and enumerations that many tables share.</summary>
public static partial class ExtraDefine
{
    /// <summary>The rows of the table with target orders.</summary>
    public enum AttackSortConfig
    {
        /// <summary>
        /// Zero is the enum's default, so a field that was never set reads as None.
        /// </summary>
        None = 0,
        NEAR_DEFAULT = 1,
        FAR_DEFAULT = 2,
        HEAL_DEFAULT = 3,
        ENEMY_DEFAULT = 4,
        /// <summary>
        /// EXTEND_n has the number n + 4: EXTEND_1 is 5 and EXTEND_30 is 34.
        /// </summary>
        EXTEND_1 = 5,
        EXTEND_2 = 6,
        EXTEND_3 = 7,
        EXTEND_4 = 8,
        EXTEND_5 = 9,
        EXTEND_6 = 10,
        EXTEND_7 = 11,
        EXTEND_8 = 12,
        EXTEND_9 = 13,
        EXTEND_10 = 14,
        EXTEND_11 = 15,
        EXTEND_12 = 16,
        EXTEND_13 = 17,
        EXTEND_14 = 18,
        EXTEND_15 = 19,
        EXTEND_16 = 20,
        EXTEND_17 = 21,
        EXTEND_18 = 22,
        EXTEND_19 = 23,
        EXTEND_20 = 24,
        EXTEND_21 = 25,
        EXTEND_22 = 26,
        EXTEND_23 = 27,
        EXTEND_24 = 28,
        EXTEND_25 = 29,
        EXTEND_26 = 30,
        EXTEND_27 = 31,
        EXTEND_28 = 32,
        EXTEND_29 = 33,
        EXTEND_30 = 34,
    }

    /// <summary>
    /// Counting starts at 1, so a field left at its default of 0 equals none of these names.
    /// </summary>
    public enum Weather
    {
        SNOW = 1,
        WIND = 2,
        RAIN = 3,
        DARK = 4,
        HEATWAVE = 5,
        SANDSTORM = 6,
    }

    /// <summary>Sounds that the screens play.</summary>
    public enum Se
    {
        /// <summary>
        /// The values follow neither the order of the members nor a common range, so a new sound
        /// needs its number written out.
        /// </summary>
        SeButton = 200001,
        SeCancel = 200002,
        SeDestroy = 102005,
        SeSkillOk = 106001,
        SeSpecialOk = 106002,
        BattleStart = 1034,
        SeLevelUp = 40401,
        SeEquip = 40601,
        SeSally = 40102,
        SeShop = 40801,
        EndlessNewRecord = 30401,
        SeSelectCell = 40101,
    }
}
