/*
 * Maps a placement type to its picture and its filter label. The path contains the enum's number,
 * so renumbering a member changes its picture; values without a label give an empty text.
 */
namespace kvo.client.ui;

/// <summary>Describes where a unit can be placed.</summary>
public static class cSummonPointTypeExpand
{
    public static string GetIconPath(this eSummonPointType type) => $"Icon/Summon_Type/Summon_Type_{(int)type}.png";

    public static string GetText(this eSummonPointType type) => type switch
    {
        eSummonPointType.Near => cMessageExpand.GetText(eMessage.FILTER_PLACEMENT_1),
        eSummonPointType.Far => cMessageExpand.GetText(eMessage.FILTER_PLACEMENT_2),
        eSummonPointType.All => cMessageExpand.GetText(eMessage.FILTER_PLACEMENT_ALL),
        _ => "",
    };
}
