using kvo.app;
using kvo.app.workshop;
using kvo.client.home;
using kvo.desktop.tests;
using kvo.engine.loop;
using kvo.ui.title;
using kvo.window;

namespace kvo.start.tests;

/// <summary>
/// The whole game in its real window, as new players see it. A process can open only one window, so this test has its
/// own program.
/// </summary>
public sealed class StartJourney : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo").FullName;

    [Fact]
    public void A_new_player_gets_from_the_logo_to_the_home_in_the_real_window()
    {
        using var game = new LocalGame(new HostOptions { IsHeadless = false, DataFolder = m_folder });
        FirstStart.Wait(game, game.Begin);
        using var window = new DesktopWindow(game.Host, "Kvo");
        window.Run(driver =>
        {
            // The content may have to be built first.
            driver.Patience = 300f;
            var mouse = new DeviceEvents();
            void Click(string target) => mouse.Click(driver.WaitForTouch(target));
            void Show(string name)
            {
                driver.Wait(1f);
                driver.TakePicture(SourceFolder.Picture(name));
            }

            driver.WaitFor("Title_CompanyLogo");
            Show("start-logo");
            Click("OK");
            driver.WaitFor<cWindowTitle>();
            Show("start-title");
            Click("Sky");
            driver.WaitFor("同意して始める");
            Show("start-terms");
            Click("同意して始める");
            driver.WaitFor<HomeStateController>();
            driver.Wait(2f);
            Show("start-home");
        });
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);
}
