/*
 * Starts a game in a temporary folder, opens one popup and answers it with a tap. The steps build
 * on each other: the boot scene brings the WindowPageManager, the asset version is set before the
 * shared resources load, and a page parent has to exist before the popup opens.
 */
using kvo.app;
using kvo.app.workshop;
using kvo.client.battle.presentation;
using kvo.client.resources;
using kvo.client.shell;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.ui;
using kvo.window;

namespace kvo.journeys;

/// <summary>What the builder makes, as the client finds it: through the asset host, bundles and their dependencies.</summary>
public sealed class BuiltContentTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo").FullName;

    [Fact]
    public void A_popup_opens_over_a_dimmed_panel_and_closes_with_its_button()
    {
        using var game = new LocalGame(new HostOptions { DataFolder = m_folder });
        using var studio = new Studio(game.Host);
        var driver = new Driver(game.Host) { Photographer = studio.TakePicture };
        game.Host.Scenes.Load("boot");
        driver.WaitFor<WindowPageManager>();
        cConstData.AbVer = game.Server.World.AssetVersion;
        GeneralResourceLoader.Instance.Preload();
        driver.WaitUntil(() => !GeneralResourceLoader.Instance.IsLoading, "all that screens share is loaded");

        // No further scene is loaded, so the test makes a canvas of its own and names it as the
        // parent for main pages.
        var screen = new SceneObject("Screen");
        screen.Add<TouchReceiver>();
        WindowPageManager.Instance.SetPageParent(WindowPageController.ParentType.Main, CanvasManager.SetupCanvas(screen, 0).Object.Find(CanvasManager.CanvasContentName)!);
        bool isDecided = false;
        WindowPopupPage.Open("スタミナ回復", "ソラ石を 50 個使って、\nスタミナを 120 回復しますか？", WindowPopupPage.Layout.Yes | WindowPopupPage.Layout.No, popup =>
        {
            popup.OnDecideAction = () => isDecided = true;
            popup.OpenAsDialog();
        });
        driver.WaitFor<WindowPopupPage>();
        // Lets the popup finish opening, so that the picture shows it whole.
        driver.Wait(0.5f);
        driver.TakePicture(SourceFolder.Picture("popup"));
        driver.Tap("はい");

        // The tap must do both: run the decide action and close the window.
        Assert.True(isDecided);
        driver.WaitUntil(() => !WindowPageManager.Instance.IsAnyOpened(), "the popup has closed");
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);
}
