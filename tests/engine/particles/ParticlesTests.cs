/*
 * Checks when Particles throws its burst, how its pictures between frames look, and that it fades
 * with its page. The effects are read from template texts, with WhiteSprite standing in for the
 * asset store. Count draws an effect into a list of its own, so a test can look at it at any time
 * without a frame.
 */
using kvo.engine.drawing;
using kvo.engine.particles;
using kvo.engine.templates;
using kvo.engine.ui;

namespace kvo.engine.tests.particles;

public sealed class ParticlesTests : GameTest
{
    sealed class WhiteSprite : ITemplateAssets
    {
        public SceneObject? FindTemplate(string path) => null;
        public object? FindAsset(Type type, string path) => new Sprite("white", Texture.White, 0, 0, 1, 1);
    }

    /// <summary>Throws three stars that shine for two seconds.</summary>
    static Particles Make() => TemplateReader.Read("stars", """
        Stars 0x0
          + Particles
            m_sprite = white
            m_isUI = yes
            m_burst = 3
            m_life = 2,2
        """, new ComponentTypes(), new WhiteSprite()).Copy().Get<Particles>()!;

    static int Count(Particles stars)
    {
        var list = new DrawList();
        stars.Draw(list);
        // A particle is drawn as a rectangle of four vertices.
        return list.Vertices.Length / 4;
    }

    [Fact]
    public void A_burst_comes_once_although_the_game_stands_still_or_the_effect_is_paused()
    {
        Clock.Scale = 0f;
        Host.Frame();
        var stars = Make();
        Frames(5);
        Clock.Scale = 1f;
        // Forty frames are 1.33 s, and the ten that follow bring it to 1.67 s, still within the
        // life of two seconds. Three stars thus mean one burst: a second would give six.
        Frames(40);
        Assert.Equal(3, Count(stars));

        stars.Pause();
        Frames(5);
        stars.Play();
        Frames(5);
        Assert.Equal(3, Count(stars));
    }

    [Fact]
    public void A_burst_comes_again_whenever_its_object_is_switched_on()
    {
        var stars = Make();
        Frames(10);
        stars.Object.IsActive = false;
        Frames(10);
        stars.Object.IsActive = true;
        // The stars live for 60 frames. Those of the first burst would have had 10 + 55 by now, so
        // the three counted must come from the second; ten frames later these are 65 frames old
        // and gone.
        Frames(55);
        Assert.Equal(3, Count(stars));
        Frames(10);
        Assert.Equal(0, Count(stars));
    }

    [Fact]
    public void A_picture_between_two_frames_shows_each_particle_on_its_own_way()
    {
        TemplateReader.Read("snow", """
            Snow world 0,0,0
              + Particles
                m_sprite = white
                m_isLoop = yes
                m_rate = 60
                m_life = 0.5,1
                m_area = 4,4
                m_speed = 0.3,0.3
            """, new ComponentTypes(), new WhiteSprite()).Copy();
        Host.Drawing.IsWatched = true;
        // Two seconds are twice the longest life, so from here on particles come and go all the
        // time and their places in the list shift.
        Frames(60);
        for (int frame = 0; frame < 60; frame++)
        {
            Host.Frame();
            var list = Host.Drawing.List;
            list.ShowBetween(0.5f);
            // A particle moves 0.3 / 30 = 0.01 a frame, so half a frame is 0.005. Blending two
            // different particles from an area four units wide would usually give far more than
            // the limit.
            for (int i = 0; i < list.Shown.Length; i++)
                Assert.InRange(Vector2.Distance(list.Shown[i].Position, list.Vertices[i].Position), 0f, 0.006f);
        }
    }

    [Fact]
    public void Particles_fade_with_the_page_on_which_they_are()
    {
        var page = new SceneObject("page").Add<FadeGroup>();
        var stars = Make();
        stars.Object.SetParent(page.Object);
        Frames(1);
        page.Alpha = 0.2f;
        var list = new DrawList();
        stars.Draw(list);
        // The highest eight bits hold the opacity: 0.2 * 255 = 51.
        Assert.Equal(51u, list.Vertices[0].Color >> 24);
    }
}
