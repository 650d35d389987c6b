namespace kvo.client.ui;

/// <summary>
/// What covers what on the screen, from back to front. Popups that are told an order take one of these, or one a little
/// above. Templates that name an order follow the same list.
/// </summary>
public static class CanvasOrder
{
    public const int Background = -100;

    /// <summary>The scenery of a page that has left, behind those of other pages.</summary>
    public const int LeftScenery = -70;

    /// <summary>Characters behind the content of a page, such as the guide in the shop.</summary>
    public const int PageFigure = -50;

    /// <summary>The main canvas of a scene.</summary>
    public const int Main = 0;

    /// <summary>Header and footer of the home.</summary>
    public const int HomeFrame = 500;

    /// <summary>Pages of the home. They lie above header and footer, so that dialogs dim those too.</summary>
    public const int HomePages = 600;
    public const int HomeDialogs = 610;

    /// <summary>Messages about what the player has received at home.</summary>
    public const int HomeRewards = 630;
    public const int BattleResult = 700;
    public const int Top = 1050;

    /// <summary>Pages with a stage of their own, such as loot boxes.</summary>
    public const int Stage = 1052;
    public const int TopPopup = 1100;
    public const int UnitDetail = 1200;
    public const int UnitDetailTop = 1300;

    /// <summary>Questions and notices over any page of the home.</summary>
    public const int Questions = 1400;

    // The canvases of a scene that was put above another one.
    public const int AboveBackground = 1500;
    public const int AboveMain = 1600;
    public const int AboveTop = 1700;
    public const int AboveTopPopup = 1710;
    public const int AboveQuestions = 1760;

    /// <summary>The cover that hides everything while scenes change.</summary>
    public const int SceneChange = 1910;
    public const int Covers = 1920;
    public const int Toasts = 2900;

    /// <summary>Dialogs that the player must answer while covers are up.</summary>
    public const int AboveCovers = 2921;

    /// <summary>The cover of the whole screen, and warnings above everything.</summary>
    public const int WholeScreen = 3000;

    /// <summary>
    /// The distance between a page and a window that it opens. It leaves room for windows that this one opens.
    /// </summary>
    public const int WindowStep = 50;
}
