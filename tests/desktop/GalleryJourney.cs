/*
 * Plays through the gallery in a real window, from text input and touches to motion, sound,
 * scrolling and closing. The template is put on the stage first, then the window runs the script,
 * which adds device events and lets frames pass until their effect can be seen. The steps build on
 * each other: each page is reached from the one before, and the sound started in the middle is
 * measured at the end.
 */
using System.Numerics;
using kvo.app.workshop;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.sound;
using kvo.engine.ui;
using kvo.window;
using kvo.window.text;

namespace kvo.desktop.tests;

/// <summary>The gallery in the real window. A process can only open one.</summary>
public sealed class GalleryJourney : IDisposable
{
    /// <summary>
    /// The window in the test is disposed when the test method ends, so it is gone before Dispose
    /// ends the host.
    /// </summary>
    readonly GameHost m_host = new(new HostOptions { IsHeadless = false }) { TextShaper = new TextShaper() };

    [Fact]
    public void The_gallery_reacts_to_mouse_and_keyboard_at_thirty_frames_a_second()
    {
        Stage.Show(new WorkshopAssets().FindTemplate("Gallery")!);
        using var window = new DesktopWindow(m_host, "Kvo");
        window.Run(driver =>
        {
            var events = new DeviceEvents();
            driver.WaitFor("はじめる");
            driver.TakePicture(SourceFolder.Picture("gallery-controls"));

            var field = SceneObject.FindAnywhere<TextInput>()!;
            events.Click(driver.WaitForTouch("Field"));
            driver.WaitUntil(() => field.IsFocused, "a quick click reaches the field");
            // With its closing zero the first text has 7 bytes and the second 37. Only the second
            // exceeds 32 and goes through the event for long texts.
            foreach (string composed in (string[])["はる", "はるのうららのすみだがわ"])
            {
                events.Compose(composed, 0, 2);
                driver.WaitFor(composed);
                Assert.Equal("", field.Text);
            }
            driver.TakePicture(SourceFolder.Picture("gallery-composing"));
            events.Compose("", 0, 0);
            events.Type("春");
            driver.WaitUntil(() => field.Text == "春", "the finished text arrives");
            // Select all, copy and paste replace the text by itself, so it is still one letter.
            // Only the second paste makes it two, which proves that the copy arrived.
            foreach (char letter in "acv") events.Command(letter);
            events.Command('v');
            driver.WaitUntil(() => field.Text == "春春", "the system's clipboard keeps a copy");

            events.PressAndLoseFocus(driver.WaitForTouch("うごき"));
            driver.Frames(5);
            Assert.False(PointerSystem.Current.IsAnyDown, "The button seems to be held for good.");
            Assert.NotNull(driver.Find("はじめる"));

            // Finger 7 is never released. Losing the focus has to drop it, otherwise finger 8
            // would be a second touch and not get the Id 0.
            events.PressFinger(7);
            events.LoseFocus();
            driver.Frames(5);
            events.PressFinger(8);
            driver.Frames(2);
            Assert.Equal(0, Assert.Single(PointerSystem.Current.Touches).Id);
            events.ReleaseFinger(8);
            driver.Frames(2);

            driver.Tap("うごき");
            driver.WaitFor("おとをならす");
            Assert.Null(driver.Find("はじめる"));
            driver.TakePicture(SourceFolder.Picture("gallery-motion"));

            double heard = m_host.Sound.Now;
            events.Click(driver.WaitForTouch("おとをならす"));
            driver.WaitUntil(static () => SceneObject.FindAnywhere<AudioSource>()!.IsPlaying,
                "the button plays its sound");

            driver.Tap("ぶひん");
            driver.WaitFor("1番目");
            driver.TakePicture(SourceFolder.Picture("gallery-widgets"));
            for (int i = 0; i < 20 && driver.Find("40番目") == null; i++) driver.Drag("List", new Vector2(0, 300));
            driver.WaitFor("40番目");
            // The list reaches entry 40 with about ten objects, as those that scroll out of sight
            // are used again.
            Assert.InRange(SceneObject.FindAnywhere<cPoolingScroll>()!.GetPoolContents().Count(), 8, 12);

            bool isAsked = false;
            // The handler must be added before the event is pushed, or the question could be
            // missed.
            m_host.Closing += () => isAsked = true;
            events.Close();
            driver.WaitUntil(() => isAsked, "the game is asked whether the window may close");
            driver.Frames(5);

            // A busy machine may draw fewer frames, but the game's time has to follow the real one.
            double start = Clock.RealNow;
            float gameStart = Clock.UnscaledNow;
            driver.Frames(45);
            double passed = Clock.RealNow - start;
            // At thirty frames a second 45 frames take 1.5 s; the limit leaves a little room for
            // the timer.
            Assert.True(passed > 1.4, $"45 frames took {passed} s");
            Assert.InRange((Clock.UnscaledNow - gameStart) / passed, 0.8, 1.1);
            Assert.True(m_host.Sound.Now - heard > 1, "the sound device pulls the mixer");
        });
    }

    public void Dispose() => m_host.Dispose();
}
