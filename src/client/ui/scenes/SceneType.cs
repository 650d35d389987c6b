/*
 * Lists the scenes and the ways to change between them, and maps a scene to the name that
 * SceneChanger loads and unloads it by and to the cover it shows while a Move is loading.
 */
namespace kvo.client.ui;

public enum SceneType
{
    None = 0,
    Boot = 1,
    Title = 2,
    Home = 3,
    Game = 4,
    Scenario = 7,
    GameAdv = 8,
    Edit = 101,
    ViewerStandby = 102,
    TalkEventViewerStandby = 103,
    ViewerDesigner = 104,
    ViewerGacha = 105,
}

/// <summary>
/// Only Put makes SceneChanger load a scene in addition to the present ones; for a Move it closes
/// them first.
/// </summary>
public enum SceneChangeType
{
    None = 0,

    /// <summary>Replaces the current scene.</summary>
    Move = 1,

    /// <summary>Puts a scene above the current one.</summary>
    Put = 2,

    /// <summary>Takes the scene above away again.</summary>
    Take = 3,
}

public static class SceneTypeExpand
{
    /// <summary>
    /// None and values without an arm give an empty name, so a new scene needs an arm here before
    /// SceneChanger can load it.
    /// </summary>
    public static string GetSceneName(this SceneType type) => type switch
    {
        SceneType.Boot => "boot",
        SceneType.Title => "title",
        SceneType.Home => "menu",
        SceneType.Game => "battle",
        SceneType.Scenario => "AdvScene",
        SceneType.GameAdv => "GameAdvScene",
        SceneType.Edit => "edit",
        SceneType.ViewerStandby => "viewer_standby",
        SceneType.TalkEventViewerStandby => "viewer_standby_novel",
        SceneType.ViewerDesigner => "viewer_designer",
        SceneType.ViewerGacha => "viewer_gacha",
        _ => "",
    };

    /// <summary>The cover that is shown while the scene loads.</summary>
    public static CanvasCoverManager.Type GetLoadingCover(this SceneType type) =>
        type is SceneType.Home or SceneType.Game ? CanvasCoverManager.Type.Tips : CanvasCoverManager.Type.None;
}
