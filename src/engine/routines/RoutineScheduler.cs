using System.Collections;

namespace kvo.engine.routines;

/// <summary>All running routines. They continue in the order in which they were started.</summary>
public sealed class RoutineScheduler
{
    readonly List<Routine> m_routines = [];

    public int Count => m_routines.Count;

    /// <summary>Starts a routine. Its code runs within this call until it waits for the first time.</summary>
    public Routine Start(SceneObject? owner, IEnumerator code)
    {
        var routine = new Routine(owner, code);
        int place = m_routines.Count;
        m_routines.Add(routine);
        owner?.AddRoutine(routine);
        routine.Resume();
        // Most routines that end at once are the last ones in the list, so their places are removed.
        if (!routine.IsRunning && place == m_routines.Count - 1 && !m_isResuming) m_routines.RemoveAt(place);
        return routine;
    }

    internal void ResumeFrame() => Resume(Routine.eWait.Frame);
    internal void ResumeTasks() => Resume(Routine.eWait.Task);
    internal void ResumeStep() => Resume(Routine.eWait.Step);
    internal void ResumeFrameEnd() => Resume(Routine.eWait.FrameEnd);

    internal void StopAll()
    {
        foreach (var routine in m_routines.ToArray()) routine.Stop();
        m_routines.Clear();
    }

    bool m_isResuming;

    // Hot: every waiting routine, several times a frame.
    void Resume(Routine.eWait phase)
    {
        m_isResuming = true;
        int count = m_routines.Count;
        for (int i = 0; i < count; i++)
        {
            var routine = m_routines[i];
            if (routine.IsRunning && routine.IsReady(phase)) routine.Resume();
        }
        m_isResuming = false;
        if (phase == Routine.eWait.Frame) m_routines.RemoveAll(static routine => !routine.IsRunning);
    }
}
