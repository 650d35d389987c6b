/*
 * Maps the categories of sort keys and filters to their headings; sort categories give finished
 * text, filter categories only a message id that the caller still has to turn into text.
 */
namespace Filter;

/// <summary>Headings of the search page.</summary>
public static class SortCategoryExtension
{
    /// <summary>
    /// A category without an arm gives an empty heading instead of an error.
    /// </summary>
    public static string GetMessage(this eSortCategory category) => category switch
    {
        eSortCategory.BasicInfo => cMessageExpand.GetText(eMessage.SORT_BASIC_INFO_TITLE),
        eSortCategory.Ability => cMessageExpand.GetText(eMessage.SORT_ABILITY_TITLE),
        eSortCategory.Other => cMessageExpand.GetText(eMessage.SORT_OTHER_TITLE),
        _ => "",
    };
}

/// <summary>
/// A category without an arm gives NONE, so a new filter category needs an arm here to get its
/// heading.
/// </summary>
public static class cFilterCategoryExpand
{
    public static eMessage GetMessage(this eFilterCategory category) => category switch
    {
        eFilterCategory.Rarity => eMessage.FILTER_RARITY_TITLE,
        eFilterCategory.Attribute => eMessage.FILTER_ATTRIBUTE_TITLE,
        eFilterCategory.Placement => eMessage.FILTER_PLACEMENT_TITLE,
        eFilterCategory.Attack => eMessage.FILTER_ATTACK_TITLE,
        eFilterCategory.Lock => eMessage.FILTER_LOCK_TITLE,
        eFilterCategory.Formation => eMessage.FILTER_FORMATION_TITLE,
        eFilterCategory.Present => eMessage.FILTER_PRESENT_TITLE,
        eFilterCategory.Class => eMessage.FILTER_CLASS_TITLE,
        eFilterCategory.MoveType => eMessage.FILTER_MOVE_TYPE_TITLE,
        _ => eMessage.NONE,
    };
}
