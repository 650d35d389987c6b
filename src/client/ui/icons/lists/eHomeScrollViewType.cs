/*
 * Selects a list's template path and default icon kinds; None, PresentBox and Max yield neither.
 */
namespace kvo.client.ui;

public enum eHomeScrollViewType
{
    None = -1,
    Normal = 0,
    Picture = 1,
    Item = 2,
    Interact = 3,
    PresentBox = 4,
    Max = 5,
}
