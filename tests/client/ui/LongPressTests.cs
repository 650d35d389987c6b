/*
 * Tests buttons that react to being held: a single long press, repetitions that speed up, and a
 * counter with limits. Make builds a button with the wanted component, whose template event calls
 * Counter, and Counter notes the number and the frames of the calls. The tests hold the button for
 * a number of frames and compare those notes with the ordinary clicks. Expected frames follow from
 * 30 frames to the second.
 */
using kvo.engine.ui;

namespace kvo.client.tests.ui;

public sealed class LongPressTests : UiTest
{
    /// <summary>Counts the calls of a button's template.</summary>
    public sealed class Counter : Component
    {
        public int Presses;
        public List<long> Frames = [];

        void OnLongPress()
        {
            Presses++;
            Frames.Add(Clock.Frame);
        }
    }

    (Counter Counter, Button Button) Make(string kind, params string[] fields)
    {
        // The fields are joined with four spaces because that is the indent left after the
        // literal's own margin is removed. Another indent would take the second field out of the
        // component.
        var shown = Show($"""
            Plus 100x100 at 100,100
              + ImageView
              + {kind}
                {string.Join("\n    ", fields)}
                m_onLongPressed -> :Counter.OnLongPress()
              + ExpandButton
              + Counter
            """);
        // The button looks for the other component when it is created.
        Host.Frame();
        return (shown.Get<Counter>()!, shown.Get<Button>()!);
    }

    /// <summary>
    /// The wait of 0.5 seconds is 15 frames, so 14 are still a click and 20 are a long press.
    /// Moving by 16 cancels the long press, and the release counts as a click again.
    /// </summary>
    [Theory]
    [InlineData(14, 0, 0, 1)]
    [InlineData(20, 0, 1, 0)]
    [InlineData(20, 16, 0, 1)]
    public void A_long_press_acts_once_and_is_not_also_a_click(int frames, int moved,
        int presses, int clicks)
    {
        var (counter, button) = Make("cLongPressComponent", "m_waitTime = 0.5");
        int clicked = 0;
        button.Click.Add(() => clicked++);
        var place = PlaceOf(button);
        Press(place);
        if (moved > 0) Input.MoveMouse(place + new Vector2(moved, 0f));
        Frames(frames);
        Release(place + new Vector2(moved, 0f));
        Assert.Equal((presses, clicks), (counter.Presses, clicked));
    }

    [Fact]
    public void The_repetitions_of_a_held_button_become_faster()
    {
        var (counter, button) = Make("cLongPressFasterComponent", "m_waitTime = 0.1", "m_loopTime = 0.2",
            "m_isLoopAction = yes", "m_timeSubMag = 0.5");
        // The second round shows that a new press starts again with the slow interval.
        for (int press = 0; press < 2; press++)
        {
            counter.Frames.Clear();
            Press(PlaceOf(button));
            Frames(18);
            Release(PlaceOf(button));
            Frames(3);
            // The interval of 0.2 seconds is 6 frames and is halved each time: 6, 3, 1.5, 0.75.
            // Calls fall on whole frames, which gives 6, 3, 2, 1, 1. With 3 frames of waiting that
            // makes 16, within the 18 held.
            Assert.Equal([6, 3, 2, 1, 1],
                counter.Frames.Zip(counter.Frames.Skip(1), static (before, after) => after - before).Take(5)
                    .Select(static gap => (int)gap));
        }
    }

    [Fact]
    public void A_counter_stops_at_its_limits_and_disables_its_buttons()
    {
        var counter = Show<cCounter>("""
            Counter 300x100 at 100,100
              + cCounter
                m_plusButton = Plus:Button
                m_minusButton = Minus:Button
              Plus 100x100 at 200,0
                + ImageView
                + Button
                + cLongPressComponent
                  m_isLoopAction = yes
                  m_onLongPressed -> :cCounter.OnCountButton(1)
                click -> :cCounter.OnCountButton(1)
              Minus 100x100 at 0,0
                + ImageView
                + Button
                click -> :cCounter.OnCountButton(-1)
            """);
        var plus = counter.Object.Find<Button>("Plus")!;
        var minus = counter.Object.Find<Button>("Minus")!;
        int count = 0;
        counter.OnCountAction = changed => count = changed;
        // Setup already reports the count, so the action has to be set before it. The count is 5
        // with limits 1 and 5.
        counter.Setup(5, 1, 5);
        Assert.Equal((5, false, true), (count, plus.Interactable, minus.Interactable));
        // A step beyond the limit is cut to it: 5 - 10 becomes 1.
        counter.OnCountButton(-10);
        Assert.Equal((1, true, false), (count, plus.Interactable, minus.Interactable));

        Tap(PlaceOf(plus));
        Assert.Equal(2, count);
        Press(PlaceOf(plus));
        Frames(40);
        Release(PlaceOf(plus));
        Frames(2);
        // The limit is reached while the button is held. It can no longer be pressed, but the
        // component itself stays enabled.
        Assert.Equal((5, false, true), (count, plus.Interactable, plus.Enabled));
    }
}
