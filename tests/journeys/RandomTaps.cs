using System.Numerics;
using kvo.engine.drawing;
using kvo.engine.input;

namespace kvo.journeys;

/// <summary>Somebody who taps, drags and types wherever he likes: finds what nobody thought of trying.</summary>
public sealed class RandomTaps
{
    [Fact]
    public void Whatever_is_touched_from_the_home_on_nothing_breaks()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var random = new Random(1);
        Vector2 Anywhere() => new(random.Next(Screen.Width), random.Next(Screen.Height));
        for (int i = 0; i < 1500; i++)
            switch (random.Next(20))
            {
                case 0: game.Driver.Press(Key.Escape); break;
                case 1: game.Driver.Type("ハル1"); break;
                case 2: game.Driver.Drag(Anywhere(), Anywhere(), frames: 5); break;
                case 3: game.Driver.Frames(random.Next(40)); break;
                default: game.Driver.Tap(Anywhere()); break;
            }
    }
}
