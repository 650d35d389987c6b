/*
 * Describes a shop offer with its price, contents, purchase limit and sales dates. The properties
 * work out their answers from the raw fields on each read. Those about the contents go through
 * shopItems in different ways: some look only at the first reward, some at all of them, and the
 * skin ones at the first skin, so the order of the rewards matters.
 */
namespace kvo.database;

/// <summary>An offer in the shop.</summary>
public sealed class cShopData : DataRow
{
    public enum Category
    {
        None = -1,
        Prayer = 0,
        Stone = 1,
        UnitPoint = 2,
        EquipmentPoint = 3,
        /// <summary>
        /// One above the last real category, not a category itself; it has to move up when one is
        /// added.
        /// </summary>
        Max = 4,
    }

    public int sort_priority;
    public string name = "";
    public int shopCategory; // Category
    public string text = "";
    public bool show_item_count;
    public int price;
    public string price_category = "";
    public string price_name = "";
    public string iconWalletCategory = "";
    public string iconWalletName = "";
    public cRewardTable shopItems = new();
    public uint buylimit; // 0: any number
    public string LimitResetTrigger = ""; // "daily", "weekly", "monthly", "datetime"
    public int DayOfMonthForReset = 1;
    public int DayOfWeekForReset; // 0 is Sunday
    public string DateTimeForReset = "";
    public int expiredTime = -1;
    public string info = "";
    public int tab_category;
    public string badge_path = "";
    public bool sold_out_hide;
    public string startDate = "";
    public string endDate = "";
    public bool present_box;
    public string sales_conditions = "";
    public string sales_conditions_param = "";
    public int targetPlatform; // TargetPlatform
    public string sales_period = ""; // filled: the server says when

    /// <summary>Both dates, parsed when they are first read.</summary>
    [NonSerialized] public DateTime? startAt;
    [NonSerialized] public DateTime? endAt;

    public bool IsSalesPeriodData => sales_period != "";
    public bool IsAwakePoint => FirstReward?.IsAwakePoint == true;
    /// <summary>
    /// Only the first reward counts. Without rewards the comparison is made with null and gives
    /// false.
    /// </summary>
    public bool IsShowItemCount => show_item_count && FirstReward?.Count > 1;
    /// <summary>
    /// When this is false, LeftAfter returns long.MaxValue, so callers can compare without a
    /// special case.
    /// </summary>
    public bool IsBuyLimitItem => buylimit != 0;
    /// <summary>
    /// The day of the week goes before the day of the month. Both are int, so the compiler wouldn't
    /// notice if they were swapped.
    /// </summary>
    public LimitCycle BuyCycle => new(LimitResetTrigger, DayOfWeekForReset, DayOfMonthForReset, DateTimeForReset);
    /// <summary>
    /// One matching reward anywhere in the offer is enough; an empty offer gives false.
    /// </summary>
    public bool IsStamina => shopItems.Rewards.Any(reward => reward.IsStamina);
    public bool IsPlayerExp => shopItems.Rewards.Any(reward => reward.IsPlayerExp);
    public bool IsInstant => shopItems.Rewards.Any(reward => reward.IsInstant);
    public bool IsUnitSkin => SkinReward != null;
    /// <summary>
    /// Gives 0 without a skin, and also when the skin's name has no number there. The name
    /// item.unit_skin.101_2 gives card 101 here and skin 2 below.
    /// </summary>
    public int UnitSkinUnitCardId => SkinReward?.UnitSkinUnitCardId ?? 0;
    public int UnitSkinSkinId => SkinReward?.UnitSkinSkinId ?? 0;
    public bool IsAnyStonePrice => price_name is "free_coin" or "paid_coin" or "stone";
    /// <summary>
    /// Narrower than IsAnyStonePrice: "paid_coin" satisfies both, "free_coin" and "stone" only the
    /// other.
    /// </summary>
    public bool IsPriceStonePaid => price_name == "paid_coin";

    /// <summary>How many more can be bought. This is negative if the limit was lowered.</summary>
    public long LeftAfter(int purchases) => IsBuyLimitItem ? buylimit - (long)purchases : long.MaxValue;

    cReward? FirstReward => shopItems.Rewards.FirstOrDefault();
    /// <summary>
    /// If an offer has several skins, the first one decides both the card and the skin number.
    /// </summary>
    cReward? SkinReward => shopItems.Rewards.FirstOrDefault(reward => reward.IsUnitSkin);
}
