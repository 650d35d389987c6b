/*
 * Checks that sounds run on their own time, not on the scaled game clock, and that a destroyed
 * object falls silent at once.
 */
using kvo.engine.sound;

namespace kvo.engine.tests.sound;

public sealed class AudioSourceTests : GameTest
{
    [Fact]
    public void A_sound_plays_on_while_the_game_stands_still_and_ends_with_its_object()
    {
        var template = SceneObject.NewTemplate("radio");
        // As many mono samples as the mixer plays in a second: 30 frames end the first sound, 15
        // more bring the second to 0.5.
        template.Add<AudioSource>().Clip = new AudioClip("second", new short[Mixer.Rate], 1);
        var first = template.Copy().Get<AudioSource>()!;
        var second = template.Copy().Get<AudioSource>()!;
        Clock.Scale = 0f;
        first.Play();
        second.PlayAt(first.EndTime);

        Frames(30);
        Assert.False(first.IsPlaying);
        Assert.True(second.IsPlaying);
        Frames(15);
        Assert.Equal(0.5f, second.Time);
        second.Object.Destroy();
        Assert.False(second.IsPlaying);
    }
}
