/*
 * Drives a new game without a window from its beginning to the home and reports two times and a
 * count of frames. Run is an iterator whose steps depend on each other: the title must be there
 * before pages are made, and the terms must be accepted before the home appears. The times are
 * converted to those of a usual machine, while the frames are reported as counted.
 */
using System.Diagnostics;
using kvo.app;
using kvo.client.flow;
using kvo.client.home;
using kvo.client.ui;
using kvo.engine.driver;
using kvo.ui.title;

namespace kvo.bench.app;

/// <summary>
/// How long a new player waits, besides fades and logos. Without a window those take no time, so only the work is
/// measured: loading, decoding, requests, building screens.
/// </summary>
sealed class StartSpeed : Measurement
{
    public override IEnumerable<Result> Run()
    {
        string folder = Directory.CreateTempSubdirectory("kvo").FullName;
        using (var game = new LocalGame(new HostOptions { DataFolder = folder }))
        {
            // The content may have to be built first.
            _ = game.Server;
            long start = Stopwatch.GetTimestamp();
            var driver = new Driver(game.Host) { Patience = 30f };
            game.Begin();
            driver.Tap("OK");
            driver.WaitFor<cWindowTitle>();
            yield return new Result("to the title", OnUsualMachine(Stopwatch.GetElapsedTime(start).TotalSeconds),
                "s", Most: 0.6);

            // The first call loads the template and its count is dropped; the second one measures.
            CountFrames(driver);
            yield return new Result("a page whose template was loaded before", CountFrames(driver), "frames", Most: 3);

            driver.Tap("Sky");
            driver.WaitForTouch("同意して始める");
            // The clock restarts once the button can be touched, so opening the terms isn't
            // counted.
            start = Stopwatch.GetTimestamp();
            driver.Tap("同意して始める");
            driver.WaitFor<HomeStateController>();
            yield return new Result("from the title to the home",
                OnUsualMachine(Stopwatch.GetElapsedTime(start).TotalSeconds), "s", Most: 0.9);
        }
        Directory.Delete(folder, recursive: true);
    }

    static long CountFrames(Driver driver)
    {
        long start = Clock.Frame;
        UseTermsConfirmationPopup? page = null;
        WindowPageManager.Instance.CreateWindowAsync<UseTermsConfirmationPopup>(
            "UI/UseTerms/UseTermsConfirmationPopup.prefab", made => page = made, ignoreIfStateChanged: false);
        driver.WaitUntil(() => page != null, "the page is made");
        // Destroying the page lets the next call begin without it, and keeps it from covering the
        // title.
        page!.Object.Destroy();
        return Clock.Frame - start;
    }
}
