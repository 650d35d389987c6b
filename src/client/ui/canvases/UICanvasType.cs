namespace kvo.client.shell;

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
    public static int GetOrderInLayer(this UICanvasType type) => type switch
    {
        UICanvasType.Top => 1050,
        UICanvasType.Bottom => -100,
        UICanvasType.TopPopup => 1100,
        UICanvasType.BottomUnitDetail or UICanvasType.EmoteUnitDetail => 1200,
        UICanvasType.TopUnitDetail => 1300,
        UICanvasType.BattleResult => 700,
        _ => 0,
    };
}
