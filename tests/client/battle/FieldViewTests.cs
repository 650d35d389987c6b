/*
 * Tests how life bars and fighters appear on the battlefield. The BarView tests feed life and
 * maximum into a bar and look at whether it is shown, either at once or after running frames
 * through Host. The BarRows tests register units, enemies and faces one after another, since each
 * answer depends on what was added before. The last test compares the movement that Glide produces
 * with a walker whose position is tied to Clock.Step.
 */
using kvo.client.tests.ui;
using kvo.engine.drawing;

namespace kvo.client.tests.battle;

public sealed class FieldViewTests : UiTest
{
    [Fact]
    public void A_life_bar_appears_with_the_first_hit_and_disappears_when_it_is_full()
    {
        var fighter = new SceneObject("Fighter");
        var gauge = new BarView(template: null, fighter, depth: 0f);
        gauge.Begin(isAlwaysShown: false, scale: 1f);
        Assert.False(IsShownAfter(frames: 1, life: 100));
        Assert.True(IsShownAfter(frames: 200, life: 60));
        // The bar needs time to fill up again: after 115 frames at full life it is still visible,
        // and within the next ten it goes. Hiding it as soon as life reaches 100 would fail here.
        Assert.True(IsShownAfter(frames: 115, life: 100));
        Assert.False(IsShownAfter(frames: 10, life: 100));

        bool IsShownAfter(int frames, int life)
        {
            for (int i = 0; i < frames; i++)
            {
                // The life is handed over again in each frame, before the frame runs, so the bar
                // can move towards it bit by bit.
                gauge.Show(life, 100);
                Host.Frame();
            }
            return fighter.Find("Bar")!.IsActive;
        }
    }

    [Fact]
    public void A_full_life_bar_stays_hidden_while_only_its_maximum_changes()
    {
        var gauge = new BarView(template: null, new SceneObject("Fighter"), depth: 0f);
        gauge.Begin(isAlwaysShown: false, scale: 1f);
        gauge.Show(100, 100);
        gauge.Show(150, 150);
        Assert.False(gauge.IsShown);
        // Life above the maximum counts as full, so the bar stays hidden.
        gauge.Show(150, 100);
        Assert.False(gauge.IsShown);
        gauge.Show(90, 100);
        Assert.True(gauge.IsShown);
        // 108 of 120 is the same share as 90 of 100, so the bar has nothing to animate but must
        // stay visible, as the fighter is still hurt.
        gauge.Show(108, 120);
        Assert.True(gauge.IsShown);
    }

    /// <summary>An enemy may become another one in the middle of a fight.</summary>
    [Theory, InlineData(60, true), InlineData(100, false)]
    public void The_life_bar_of_a_new_figure_shows_whether_it_is_hurt_already(int life, bool isShown)
    {
        var gauge = new BarView(template: null, new SceneObject("Fighter"), depth: 0f);
        gauge.Begin(isAlwaysShown: false, scale: 1f);
        gauge.Show(life, 100);
        Assert.Equal(isShown, gauge.IsShown);
    }

    /// <summary>An enemy can't be seen while it jumps from one place of its road to another.</summary>
    [Theory, InlineData(true, 100, true), InlineData(false, 60, true), InlineData(false, 100, false)]
    public void A_life_bar_comes_back_with_a_fighter_that_could_not_be_seen(
        bool isAlwaysShown, int life, bool isShownAgain)
    {
        var fighter = new SceneObject("Fighter");
        var gauge = new BarView(template: null, fighter, depth: 0f);
        gauge.Begin(isAlwaysShown, scale: 1f);
        // The first call shows a full bar, so that the second one is a real change of life and not
        // the starting value of a new figure.
        gauge.Show(100, 100);
        gauge.Show(life, 100);
        gauge.Hide();
        Assert.False(gauge.IsShown);
        gauge.Show(life, 100);
        Assert.Equal(isShownAgain, gauge.IsShown);
    }

    /// <summary>
    /// The danger mark belongs to lives from 1 to 30 out of 100. At 31 it is still off, and at 0 it
    /// is off again.
    /// </summary>
    [Theory, InlineData(31, false), InlineData(30, true), InlineData(1, true), InlineData(0, false)]
    public void The_life_bar_of_a_unit_in_danger_flickers(int life, bool isInDanger)
    {
        var template = new SceneObject("Bar");
        // The mark is inactive in the template, so finding it active below can only come from the
        // bar itself.
        var danger = new SceneObject("Danger", template) { IsActive = false };
        danger.Add<SpriteView>();
        var fighter = new SceneObject("Fighter");
        var gauge = new BarView(template, fighter, depth: 0f);
        gauge.Begin(isAlwaysShown: true, scale: 1f);
        gauge.Show(100, 100);
        gauge.Show(life, 100);
        Assert.Equal(isInDanger, fighter.Find("Bar/Danger")!.IsActive);
    }

    [Fact]
    public void The_life_bars_of_enemies_in_the_same_place_lie_below_each_other()
    {
        var rows = new BarRows();
        rows.AddUnit(Vector2.Zero);
        // The unit already takes the place, so the first enemy moves by 0.26 and the second by a
        // further 0.13. An enemy one unit to the side has the place to itself and gets 0.
        Assert.Equal(0.26f, rows.AddEnemy(Vector2.Zero), 0.001f);
        Assert.Equal(0.39f, rows.AddEnemy(Vector2.Zero), 0.001f);
        Assert.Equal(0f, rows.AddEnemy(new Vector2(1f, 0f)));
        rows.Clear();
        Assert.Equal(0f, rows.AddEnemy(Vector2.Zero));
    }

    /// <summary>
    /// The face lies at x = 0, and a bar close above it is pushed to 0.54 on its nearer side: from
    /// 0.3 it moves 0.24, from -0.2 it moves -0.34. At 0.6 it is already far enough away. From the
    /// exact middle it goes to the right.
    /// </summary>
    [Theory, InlineData(0f, 0.54f), InlineData(-0.2f, -0.34f), InlineData(0.3f, 0.24f), InlineData(0.6f, 0f)]
    public void Life_bars_make_room_for_the_face_of_a_unit_below_them(float right, float aside)
    {
        var rows = new BarRows();
        rows.AddFace(new Vector2(0f, -0.3f));
        Assert.Equal(aside, rows.AddUnit(new Vector2(right, 0f)), 0.001f);
        // Half a unit higher the bar is clear of the face, whatever its horizontal place.
        Assert.Equal(0f, rows.AddUnit(new Vector2(right, 0.5f)));
    }

    /// <summary>In slow motion there are fewer steps, but the figures move in every frame.</summary>
    [Theory, InlineData(0.25f), InlineData(1f), InlineData(2f), InlineData(3f)]
    public void Fighters_move_smoothly_at_every_speed(float speed)
    {
        Clock.Scale = speed;
        Host.Frame();
        var glide = new Glide();
        glide.Begin(Walker());
        // Twelve frames let the glide settle into an even pace before the differences are
        // measured.
        for (int i = 0; i < 12; i++) Next();

        float before = Next();
        for (int i = 0; i < 20; i++)
        {
            float now = Next();
            // The walker jumps by 0.1 per step. At a quarter of the speed that has to be spread
            // out as 0.025 in each frame, not as one jump followed by frames at rest.
            Assert.Equal(0.1f * speed, now - before, 0.001f);
            before = now;
        }

        float Next()
        {
            Host.Frame();
            return glide.Follow(Walker()).X;
        }

        static Vector2 Walker() => new(Clock.Step * 0.1f, 0f);
    }
}
