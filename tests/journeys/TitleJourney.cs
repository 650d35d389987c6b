using kvo.app;
using kvo.app.workshop;
using kvo.client.account;
using kvo.engine.driver;
using kvo.engine.loop;
using kvo.window;

namespace kvo.journeys;

public sealed class TitleJourney : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("kvo").FullName;

    [Fact]
    public void From_the_logo_to_the_title()
    {
        File.Delete("/tmp/journey.log");
        Log.Written += (level, text) => File.AppendAllText("/tmp/journey.log", $"{level}: {text}\n");
        using var game = new LocalGame(new HostOptions { DataFolder = m_folder });
        using var studio = new Studio(game.Host);
        game.Begin();
        var driver = new Driver(game.Host) { Patience = 20f, Photographer = studio.TakePicture };
        driver.WaitFor("Title_CompanyLogo");
        driver.Wait(1f);
        driver.TakePicture("/tmp/t1.png");
        driver.WaitFor("OK");
        driver.Wait(0.5f);
        driver.TakePicture("/tmp/t2.png");
        driver.Tap("OK");
        driver.WaitFor("Title_Base");
        driver.Wait(1f);
        driver.TakePicture("/tmp/t3.png");
        driver.Tap("Sky");
        driver.Wait(2f);
        driver.Tap("同意して始める");
        for (int i = 5; i < 12; i++)
        {
            driver.Wait(2f);
            driver.TakePicture($"/tmp/t{i}.png");
        }
    }

    public void Dispose() => Directory.Delete(m_folder, recursive: true);
}
