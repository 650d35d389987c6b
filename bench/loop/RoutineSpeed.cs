/*
 * Times starting 10,000 endless routines on one owner, and then the time and allocations of frames
 * that resume them.
 */
using System.Collections;

namespace kvo.bench.loop;

/// <summary>Starting and resuming 10,000 routines.</summary>
sealed class RoutineSpeed : Measurement
{
    const int Count = 10_000;

    public override IEnumerable<Result> Run()
    {
        using var host = new GameHost();
        var owner = new SceneObject("Owner").Add<Owner>();
        double started = Fastest(() =>
        {
            // Clears the routines of the round before, so that they don't pile up. This and the
            // frame after it are part of the measured time.
            owner.Object.StopRoutines();
            host.Frame();
            for (int i = 0; i < Count; i++) owner.StartRoutine(Endless());
        });
        yield return new Result("starting", started * 1000, "ms", Most: 3.3);
        // Relies on the routines that the last round above left running, so it can't be moved
        // before it.
        yield return new Result("resuming", Fastest(() => host.Frame()) * 1000, "ms", Most: 0.5);
        yield return new Result("allocated for resuming", Allocated(() => host.Frame()), "bytes", Most: 0);

        static IEnumerator Endless()
        {
            while (true) yield return null;
        }
    }

    sealed class Owner : Component;
}
