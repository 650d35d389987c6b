namespace kvo.engine.loop;

/// <summary>The clock of an animation. Everything on the battle field uses steps, everything else frames.</summary>
public enum AnimationClock { Frame, Unscaled, Step }

/// <summary>The order within the animation phase.</summary>
public enum AnimationRank { Timeline, Tween, Animator, Skeleton, Particles }

public interface IAnimated
{
    AnimationClock Clock { get; }
    AnimationRank Rank { get; }
    void Advance(float seconds);
}

/// <summary>
/// All animated things that are switched on, by rank, then in the order in which they were switched on.
/// </summary>
public sealed class AnimationList
{
    readonly List<IAnimated?>[] m_ranks = [[], [], [], [], []];

    internal void Switch(IAnimated animated, bool isOn)
    {
        var rank = m_ranks[(int)animated.Rank];
        if (isOn) rank.Add(animated);
        // An entry is cleared instead of removed, because a loop may be running over the list.
        else if (rank.IndexOf(animated) is >= 0 and var place) rank[place] = null;
    }

    internal void RunStep() => Run(isStep: true);

    internal void RunFrame() => Run(isStep: false);

    // Hot: every animated thing, every frame or step.
    void Run(bool isStep)
    {
        foreach (var rank in m_ranks)
        {
            int count = rank.Count;
            bool hasGaps = false;
            for (int i = 0; i < count; i++)
            {
                if (rank[i] is not { } animated) hasGaps = true;
                else if (animated.Clock == AnimationClock.Step == isStep) Advance(animated);
            }
            if (hasGaps) rank.RemoveAll(static animated => animated == null);
        }
    }

    static void Advance(IAnimated animated)
    {
        float seconds = animated.Clock switch
        {
            AnimationClock.Step => Clock.StepLength,
            AnimationClock.Unscaled => Clock.UnscaledFrameTime,
            _ => Clock.FrameTime,
        };
        try { animated.Advance(seconds); }
        catch (Exception error) { Log.Error(error, $"{animated.GetType().Name} while advancing"); }
    }
}
