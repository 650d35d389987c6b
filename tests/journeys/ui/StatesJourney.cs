/*
 * Steps a WindowStateManager by hand and compares the order in which its states begin, load, get
 * commands and end. The states and the subscription to the manager's Subject write into the same
 * list, m_notes, so one sequence shows how both interlock. Change posts a command and steps until
 * the manager rests; tests that interfere with a change call Post, Step and Finish themselves. The
 * tests share one running game through Home, but each has its own manager, states and notes.
 */
using System.Collections;
using kvo.client.flow;
using kvo.client.ui;
using kvo.engine.scene;
using R3;

namespace kvo.journeys.ui;

/// <summary>
/// Changes between home states, with real music and loading covers. The states only write down their calls.
/// </summary>
public sealed class StatesJourney : IClassFixture<StatesJourney.Home>, IDisposable
{
    /// <summary>
    /// xUnit makes this once for the whole class. Whatever a test changes in the game has to be
    /// undone, or the next test starts with it.
    /// </summary>
    public sealed class Home : IDisposable
    {
        readonly PlayedGame m_game = new();

        public Home()
        {
            m_game.GoHome();
            m_game.Driver.Wait(2f);
        }

        public void Frame() => m_game.Driver.Frames(1);

        public void ExpectTrouble(bool isExpected) => m_game.ExpectsTrouble = isExpected;

        public void Dispose() => m_game.Dispose();
    }

    sealed class NotingState : WindowStateController
    {
        /// <summary>
        /// Add puts the list of the test here, so that all states write into one sequence.
        /// </summary>
        public List<string> Notes { get; set; } = [];
        /// <summary>
        /// Breaks the loading of resources, one frame after it has begun.
        /// </summary>
        public bool IsBroken { get; set; }
        /// <summary>
        /// Breaks the later step, when the resources have already been loaded.
        /// </summary>
        public bool FailsToStart { get; set; }

        public override void ActSetActiveUI(bool active) { }
        public override void ActSubFunction(WindowStateManager.SceneStateCmd command) =>
            Notes.Add($"{Name} gets {command.Option}");
        protected override void ActLoadingInitialize() => Notes.Add($"{Name} begins");

        protected override IEnumerator ActLoadingResources()
        {
            Notes.Add($"{Name} loads");
            yield return null;
            if (IsBroken) throw new InvalidOperationException("broken on purpose");
        }

        protected override IEnumerator ActLoadingStart()
        {
            yield return null;
            if (FailsToStart) throw new InvalidOperationException("broken on purpose");
        }

        protected override void ActLateLoadingEnd() => Notes.Add($"{Name} ends");
    }

    readonly Home m_home;
    readonly WindowStateManager m_manager = new();
    readonly List<string> m_notes = [];

    public StatesJourney(Home home)
    {
        m_home = home;
        // The test before may have expected trouble in the same game, so this is set back for each
        // test.
        home.ExpectTrouble(false);
        Add(eHomeStateData.Unit);
        Add(eHomeStateData.Quest);
        m_manager.Subject.Subscribe(change => m_notes.Add($"{change}"));
    }

    [Fact]
    public void A_state_ends_before_the_next_one_loads()
    {
        Change(eHomeStateData.Unit, "a");
        Change(eHomeStateData.Quest, "b");
        Change(eHomeStateData.Unit, "c");

        // The new state begins before the old one ends, but loads only after that. The third
        // change has no "Unit begins", because a state begins only the first time it is opened.
        Assert.Equal(
        [
            "StartChangeState", "Unit begins", "Unit loads", "Unit gets a", "EndChangeState",
            "StartChangeState", "Quest begins", "Unit ends", "Quest loads", "Quest gets b", "EndChangeState",
            "StartChangeState", "Quest ends", "Unit loads", "Unit gets c", "EndChangeState",
        ], m_notes);
    }

    [Fact]
    public void A_command_for_the_present_state_does_not_load_it_again()
    {
        Change(eHomeStateData.Unit, "a");
        m_notes.Clear();
        Post(eHomeStateData.Unit, "b");
        // A single update without a frame has to be enough. The state gets its command at once,
        // without loading, ending or "EndChangeState".
        m_manager.ActFixedUpdate();

        Assert.Equal(["StartChangeState", "Unit gets b"], m_notes);
        Assert.False(m_manager.IsChanging);
    }

    [Fact]
    public void The_last_command_before_a_step_counts_and_one_during_a_change_is_lost()
    {
        Post(eHomeStateData.Quest, "a");
        // Replaces the command for the quest, as no step has been made between the two.
        Post(eHomeStateData.Unit, "b");
        Step();
        Post(eHomeStateData.Quest, "c");
        Finish();
        // One more step after the change, so that a command that was kept instead of dropped would
        // start now and be noticed.
        Step();

        Assert.Equal(eHomeStateData.Unit, m_manager.GetNowState);
        Assert.DoesNotContain("Quest loads", m_notes);
    }

    [Fact]
    public void After_a_state_has_failed_to_load_another_one_can_be_opened()
    {
        m_home.ExpectTrouble(true);
        Add(eHomeStateData.Shop).IsBroken = true;
        Change(eHomeStateData.Shop, "");
        // The loading cover must be down although the loading broke off, or it would stay above
        // the game.
        Assert.False(CanvasCoverManager.Instance.IsAnyCoverCalled);

        Change(eHomeStateData.Unit, "");
        Assert.Equal(eHomeStateData.Unit, m_manager.GetNowState);
    }

    [Fact]
    public void A_state_that_has_failed_to_start_does_not_stay_below_the_next_one()
    {
        m_home.ExpectTrouble(true);
        var broken = Add(eHomeStateData.Shop);
        broken.FailsToStart = true;
        Change(eHomeStateData.Unit, "");
        Change(eHomeStateData.Shop, "");
        Change(eHomeStateData.Unit, "");

        Assert.Equal(eHomeStateData.Unit, m_manager.GetNowState);
        // The shop had loaded before it failed, so its object could have been left active below
        // the unit page.
        Assert.False(broken.Object.IsActive);
    }

    [Fact]
    public void Two_waits_in_a_row_show_only_one_walking_unit()
    {
        var covers = CanvasCoverManager.Instance;
        var usual = covers.LoadUnit;
        var arrivals = new List<Action<GeneralDrawObject>>();
        // Keeps the callbacks instead of loading anything, so the test decides when the units
        // arrive.
        covers.LoadUnit = (_, _, _, arrived) => arrivals.Add(arrived);
        try
        {
            // Up, down and up again: two waits, so two units are requested, and neither has
            // arrived yet.
            foreach (bool isUp in new[] { true, false, true })
                covers.SetActiveCover(CanvasCoverManager.Type.LoadingUnit, isUp);
            var units = arrivals.ConvertAll(static arrived =>
            {
                var unit = GeneralDrawObject.CreateGeneral(new SceneObject("Unit"));
                arrived(unit);
                return unit;
            });
            m_home.Frame();
            // Both units arrive during the second wait. The one of the first wait is late and must
            // be destroyed, the other one stays.
            Assert.Equal([false, true], units.Select(static unit => unit.IsAlive));

            covers.SetActiveCover(CanvasCoverManager.Type.LoadingUnit, false);
            m_home.Frame();
            // Once the second wait is over, its unit has to go as well.
            Assert.DoesNotContain(units, static unit => unit.IsAlive);
        }
        finally { covers.LoadUnit = usual; }
    }

    /// <summary>
    /// Returns the state so that a test can still make it fail. It has to be registered before a
    /// command names it.
    /// </summary>
    NotingState Add(eHomeStateData state)
    {
        var controller = new SceneObject($"{state}").Add<NotingState>();
        controller.Notes = m_notes;
        m_manager.RegisterState(state, controller);
        return controller;
    }

    void Change(eHomeStateData state, string option)
    {
        Post(state, option);
        Step();
        Finish();
    }

    void Post(eHomeStateData state, string option) =>
        m_manager.ChangeState(new WindowStateManager.SceneStateCmd(state) { Option = option });

    /// <summary>
    /// The manager belongs to the test and is updated by hand. The frame after it lets the routines
    /// of states and covers go on.
    /// </summary>
    void Step()
    {
        m_manager.ActFixedUpdate();
        m_home.Frame();
    }

    /// <summary>
    /// Returns at once if nothing is changing. The limit of 300 steps turns a change that hangs
    /// into a failed check instead of an endless loop.
    /// </summary>
    void Finish()
    {
        for (int i = 0; i < 300 && m_manager.IsChanging; i++) Step();
        Assert.False(m_manager.IsChanging);
    }

    public void Dispose()
    {
        // States that were left are inactive, so they have to be included. Otherwise they would
        // pile up in the game that all tests share.
        foreach (var state in SceneObject.FindAllAnywhere<NotingState>(withInactive: true)) state.Object.Destroy();
    }
}
