/*
 * Asks for the same sound in each frame and notes when SoundRests lets it begin.
 */
using kvo.client.tests.ui;

namespace kvo.client.tests.battle;

public sealed class SoundRestsTests : UiTest
{
    /// <summary>
    /// Even with a rest of 0 the sound begins only in every third frame. A rest of 5 lets it begin
    /// in every fifth.
    /// </summary>
    [Theory, InlineData(0, "x..x..x..x"), InlineData(5, "x....x....")]
    public void A_sound_that_is_wanted_in_every_frame_rests_before_it_begins_again(int restFrames, string heard)
    {
        var rests = new SoundRests();
        string begun = "";
        for (int frame = 0; frame < heard.Length; frame++)
        {
            begun += rests.TryEnd(soundId: 1, restFrames) ? 'x' : '.';
            Host.Frame();
        }
        Assert.Equal(heard, begun);
        // Rests are kept per sound, so another id may begin at once.
        Assert.True(rests.TryEnd(soundId: 2, restFrames));
    }
}
