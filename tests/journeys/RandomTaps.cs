using System.Numerics;
using kvo.engine.drawing;
using kvo.engine.input;
using kvo.engine.loop;

namespace kvo.journeys;

/// <summary>Somebody who taps, drags and types wherever he likes: finds what nobody thought of trying.</summary>
public sealed class RandomTaps
{
    [Fact]
    public void Whatever_is_touched_from_the_home_on_nothing_breaks()
    {
        var faults = new List<string>();
        void Keep(LogLevel level, string text)
        {
            if (text.Contains("Exception:")) faults.Add(text);
        }
        using var game = new PlayedGame();
        game.GoHome();
        Log.IsOn = true;
        Log.Written += Keep;
        try
        {
            var random = new Random(1);
            Vector2 Anywhere() => new(random.Next(Screen.Width), random.Next(Screen.Height));
            for (int i = 0; i < 1500 && faults.Count == 0; i++)
                switch (random.Next(20))
                {
                    case 0: game.Driver.Press(Key.Escape); break;
                    case 1: game.Driver.Type("ハル1"); break;
                    case 2: game.Driver.Drag(Anywhere(), Anywhere(), frames: 5); break;
                    case 3: game.Driver.Frames(random.Next(40)); break;
                    default: game.Driver.Tap(Anywhere()); break;
                }
        }
        finally { Log.Written -= Keep; }
        game.Show("random-taps");
        Assert.Empty(faults);
    }
}
