/*
 * Maps each canvas of a scene to its place in CanvasOrder.
 */
namespace kvo.client.ui;

/// <summary>The canvases of a scene.</summary>
public enum UICanvasType
{
    None = 0,
    Main = 1,
    Top = 2,
    Bottom = 3,
    TopPopup = 4,
    BottomUnitDetail = 5,
    EmoteUnitDetail = 6,
    TopUnitDetail = 7,
    BattleResult = 8,
}

public static class UICanvasTypeExpand
{
    /// <summary>
    /// The enum's numbers don't give the order: BattleResult is 8 but lies at 700, below Top at
    /// 1050. Both unit detail canvases at 1200 share a level, and None falls back to Main.
    /// </summary>
    public static int GetOrderInLayer(this UICanvasType type) => type switch
    {
        UICanvasType.Top => CanvasOrder.Top,
        UICanvasType.Bottom => CanvasOrder.Background,
        UICanvasType.TopPopup => CanvasOrder.TopPopup,
        UICanvasType.BottomUnitDetail or UICanvasType.EmoteUnitDetail => CanvasOrder.UnitDetail,
        UICanvasType.TopUnitDetail => CanvasOrder.UnitDetailTop,
        UICanvasType.BattleResult => CanvasOrder.BattleResult,
        _ => CanvasOrder.Main,
    };
}
