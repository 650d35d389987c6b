/*
 * Plays the same small battle twice, once calmly and once at another speed or with stalls, and
 * compares the state step by step. Play builds a field with a Recorder and five copies of the
 * Fighter template, then runs frames until enough steps are recorded. The fighters draw from one
 * shared random generator, so a change in the order of their steps, events or routines shows up in
 * the hashes. The Recorder is added before the fighters, so that its step hook runs ahead of
 * theirs.
 */
using System.Collections;
using kvo.engine.numbers;
using kvo.engine.skeleton;
using kvo.engine.templates;

namespace kvo.engine.tests.loop;

/// <summary>
/// Everything that uses steps must have the same result at any speed, because battles and their recordings depend on
/// it.
/// </summary>
public sealed class RepeatTests : GameTest
{
    const int Steps = 300;

    /// <summary>Walks, attacks when its figure reaches an event, and uses random numbers.</summary>
    sealed class Fighter : Component
    {
        SkeletonView m_figure = null!;
        int m_strikes;
        int m_rests;

        public RandomGenerator Random = null!;
        public int Hits;

        protected override void OnFirstFrame()
        {
            m_figure = Get<SkeletonView>()!;
            m_figure.Happened += (_, happening) =>
            {
                // Range leaves out its upper limit, so a strike adds 3 + 0 to 3 + 4.
                m_strikes += happening.number + Random.Range(0, 5);
                // Shooter is set only after Add has returned. That is early enough, because the
                // missile first uses it after its waits in Fly.
                new SceneObject("missile").Add<Missile>().Shooter = this;
            };
            m_figure.SetMotion("attack", isLoop: true);
            StartRoutine(Rest());
        }

        protected override void OnStep()
        {
            Place.LocalPosition += new Vector3(0.01f, Random.Range(-0.02f, 0.02f), 0f);
        }

        /// <summary>
        /// The hash is passed by reference because it is a value: additions to a copy would be lost
        /// to the Recorder.
        /// </summary>
        public void AddState(ref StateHash hash)
        {
            hash.Begin(Name);
            hash.Add("place", new Vector2(Place.Position.X, Place.Position.Y));
            hash.Add("hand", m_figure.BonePosition("hand"));
            hash.Add("strikes", m_strikes);
            hash.Add("rests", m_rests);
            hash.Add("hits", Hits);
            // The generator's state reveals a missing or additional draw even before it has moved
            // or delayed anything.
            hash.Add("lots", Random.State);
        }

        IEnumerator Rest()
        {
            while (true)
            {
                // Rests for one to five steps. It must count steps and not frames, since the
                // number of steps in a frame depends on the speed.
                for (int i = Random.Range(1, 6); i > 0; i--) yield return Wait.Step;
                m_rests++;
            }
        }
    }

    /// <summary>Appears within a step and hits some steps later.</summary>
    sealed class Missile : Component
    {
        public Fighter Shooter = null!;

        protected override void OnFirstFrame() => StartRoutine(Fly());

        IEnumerator Fly()
        {
            for (int i = 0; i < 4; i++) yield return Wait.Step;
            Shooter.Hits++;
            Object.Destroy();
        }
    }

    /// <summary>Writes down at the beginning of each step what the one before has left.</summary>
    sealed class Recorder : Component
    {
        /// <summary>
        /// Within this class the name hides the constant Steps of the outer class.
        /// </summary>
        public readonly List<StateHash> Steps = [];
        public List<Fighter> Fighters = [];

        protected override void OnStep()
        {
            var hash = StateHash.Written();
            foreach (var fighter in Fighters) fighter.AddState(ref hash);
            Steps.Add(hash);
        }
    }

    [Theory]
    [InlineData(3f, 1)]
    [InlineData(0.3f, 1)]
    [InlineData(1f, 7)]
    public void Steps_give_the_same_results_at_any_speed_and_with_any_stall(float scale, int longestStall)
    {
        // The first play is the standard, with one step in each frame. At scale 3 a frame has
        // three steps, at 0.3 many frames have none, and a longest stall of 7 makes frames of one
        // to seven units in turn.
        var calm = Play(1f, 1);
        var wild = Play(scale, longestStall);
        for (int i = 0; i < Steps; i++)
            Assert.Null(wild[i].FindDifference(calm[i]) is { } difference ? $"step {i}, {difference}" : null);
        // If nothing moved, the comparison above would pass without proving anything, so the 300
        // states must all be different. Take cuts off steps that a long frame may have added
        // beyond the number wanted.
        Assert.Equal(Steps, calm.Take(Steps).Select(static step => step.Value).Distinct().Count());
    }

    List<StateHash> Play(float scale, int longestStall)
    {
        Clock.Scale = scale;
        var field = new SceneObject("field");
        var recorder = field.Add<Recorder>();
        // A new generator with the same seed lets both plays draw the same numbers.
        var lots = new RandomGenerator(7);
        var template = Fighters();
        for (int i = 0; i < 5; i++)
        {
            var fighter = template.Copy(field).Get<Fighter>()!;
            // The name heads the fighter's part of the hash, so a difference can be traced to one
            // of the five.
            fighter.Object.Name = $"Fighter_{i}";
            fighter.Place.LocalPosition = new Vector3(i * 0.7f, 0f, 0f);
            fighter.Random = lots;
            recorder.Fighters.Add(fighter);
        }
        for (int frame = 0; recorder.Steps.Count < Steps; frame++) Host.Frame(1 + frame % longestStall);
        // Both plays of a test use the same Host, so this field is taken away before the next one
        // is built.
        field.Destroy();
        Host.Frame();
        return recorder.Steps;
    }

    /// <summary>
    /// Builds the figure that is copied for each fighter. Its skeleton and timeline both use the
    /// step clock; on a clock that follows frames, the hand and the strikes would depend on the
    /// speed. The test assembly is passed to ComponentTypes so that the reader can find Fighter.
    /// </summary>
    static SceneObject Fighters()
    {
        var template = TemplateReader.Read("fighter", """
            Fighter world 0,0,0
              + SkeletonView
                m_clock = Step
              + TimelinePlayer
                m_clock = Step
                m_end = Loop
                m_tracks
                  - ValueTrack
                    m_target = .
                    m_value = Angle
                    m_keys = 0:0, 13:20 InOutQuad, 31:0
              + Fighter
            """, new ComponentTypes(typeof(Fighter).Assembly), new NoAssets());
        template.Get<SkeletonView>()!.Data = new SkeletonData
        {
            bones = [new() { name = "root" }, new() { name = "hand", parent = 0, x = 60f }],
            motions =
            [
                new()
                {
                    // A step lasts 1/30 s, so the event at 10.1 steps lies clearly between two of
                    // them and rounding can't shift it. The loop of 0.7 s repeats every 21 steps.
                    name = "attack", length = 0.7f,
                    bones =
                        [new() { bone = 0, value = BoneValue.Angle,
                        keys = [new() { time = 0f, value = -30f }, new() { time = 0.5f, value = 80f }] }],
                    events = [new() { time = 10.1f / 30f, name = "STRIKE", number = 3 }],
                },
            ],
        };
        return template;
    }
}
