/*
 * Pins down the frame on which fades, movements and lifetimes of drawn objects take effect. Each
 * test creates an object, starts something on it, advances the host with Frames and compares the
 * state with exact numbers. The callback counter in the fade tests shows that the end is reported
 * once and not a step early. The clock's scale separates what counts steps from what counts
 * frames.
 */
using kvo.engine.numbers;

namespace kvo.client.tests.ui;

public sealed class FadeAndMoveTests : UiTest
{
    // Each frame is one step.
    [Fact]
    public void A_fade_ends_one_step_after_its_length()
    {
        var sprite = SpriteDrawObject.Create();
        int ends = 0;
        sprite.FadeIn(30, () => ends++);
        Assert.Equal(0f, sprite.GetColor().A);
        Frames(30);
        // After 30 steps the alpha has arrived, apart from rounding, but the callback comes with
        // step 31.
        Assert.Equal((1f, 0), (MathF.Round(sprite.GetColor().A, 3), ends));
        Frames(1);
        Assert.Equal((1f, 1), (sprite.GetColor().A, ends));
    }

    /// <summary>
    /// A pass takes 12 steps and the end one more, so 6 passes need 6 * 12 + 1 = 73. An odd number
    /// of passes ends on white, an even one back on black.
    /// </summary>
    [Theory]
    [InlineData(6, 73, 0f)]
    [InlineData(1, 13, 1f)]
    [InlineData(2, 25, 0f)]
    public void A_repeated_fade_goes_back_and_forth(int repeat, int steps, float end)
    {
        var sprite = SpriteDrawObject.Create();
        int ends = 0;
        sprite.StartFade(Color.Black, Color.White, 12, repeat, () => ends++);
        Frames(steps - 1);
        Assert.Equal(0, ends);
        Frames(1);
        Assert.Equal((1, end), (ends, sprite.GetColor().R));
    }

    [Fact]
    public void An_endless_fade_stops_where_it_is()
    {
        var sprite = SpriteDrawObject.Create();
        int ends = 0;
        sprite.StartFade(Color.Black, Color.White, 10, -1, () => ends++);
        Frames(45);
        sprite.StopFade();
        float color = sprite.GetColor().R;
        // A fade of length 0 changes nothing and doesn't call back, so the colour stays where
        // StopFade left it.
        sprite.StartFade(Color.White, 0, 1, () => ends++);
        Frames(30);
        Assert.Equal((0, color), (ends, sprite.GetColor().R));
        Assert.InRange(color, 0.1f, 0.9f);
    }

    [Fact]
    public void Several_movements_of_an_object_are_added()
    {
        var moved = GeneralDrawObject.CreateGeneral((SceneObject?)null);
        Assert.Equal("GeneralDrawObject", moved.Name);
        // The power of 3 lasts 2.5 steps, so the third step adds only 1.5 and x stops at 7.5. The
        // second movement has length 0 and goes on through all four steps.
        moved.SetMovePower(3f, 0f, 0f, 2.5f);
        moved.SetMovePower(0f, 1f, 0f, 0f);
        var places = new List<Vector3>();
        for (int i = 0; i < 4; i++)
        {
            Frames(1);
            places.Add(moved.Place.LocalPosition);
        }
        Assert.Equal([new(3f, 1f, 0f), new(6f, 2f, 0f), new(7.5f, 3f, 0f), new(7.5f, 4f, 0f)], places);
    }

    [Fact]
    public void The_lifetime_of_an_object_is_counted_in_steps_or_in_frames()
    {
        var mortal = SpriteDrawObject.Create();
        var onFrames = SpriteDrawObject.Create();
        onFrames.SetFixedUpdateFlag(false);
        mortal.SetLifetime(2f);
        onFrames.SetLifetime(2f);
        // At scale 0 no steps pass, so only the object that counts frames dies.
        Clock.Scale = 0f;
        Frames(3);
        Assert.Equal((true, false), (mortal.IsAlive, onFrames.IsAlive));
        Clock.Scale = 2f;
        Frames(2);
        Assert.False(mortal.IsAlive);
    }

    [Fact]
    public void Figures_face_left_until_they_turn()
    {
        var figure = SpriteDrawObject.Create();
        figure.Place.LocalScale = new Vector3(-2f, 2f, 1f);
        figure.LookAtRight(false);
        Assert.Equal(2f, figure.Place.LocalScale.X);
        figure.LookAtRight(true);
        figure.LookAtRight(true);
        Assert.Equal(-2f, figure.Place.LocalScale.X);
    }
}
