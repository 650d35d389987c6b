namespace kvo.battle;

/// <summary>The callbacks for events of motions, and the length of their parts.</summary>
public sealed partial class InGameObjectEvent
{
    public enum EventType
    {
        None = 0,
        ATTACK_START = 1,
        ATTACK_READY = 2,
        ATTACK_TRIGGER = 3,
        ATTACK_WAIT = 4,
        ATTACK_END = 5,
        ATTACK_HIT = 6,
        LOOP_START = 7,
        LOOP_END = 8,
        SHADOW_ON = 9,
        SHADOW_OFF = 10,
        SP_ACTION = 11,
        Max = 12,
    }

    /// <summary>
    /// The last two are only beginnings: the rest of the name differs, such as the bone from which a shot is fired.
    /// </summary>
    static readonly string[] EventNames =
    [
        "", "ATTACK_START", "ATTACK_READY", "ATTACK_TRIGGER", "ATTACK_WAIT", "ATTACK_END", "ATTACK_HIT_",
        "LOOP_START", "LOOP_END", "SHADOW_ON", "SHADOW_OFF", "ACTION_",
    ];

    /// <summary>A callback for one frame of a motion.</summary>
    sealed record KeyframeAction(SkeletonEvent? Event, Action<SkeletonEvent?> Call)
    {
        public int Frame { get; set; }
    }

    /// <summary>A motion with callbacks or with parts of changed length.</summary>
    sealed class MotionPlan(string name)
    {
        public string Name => name;
        public List<KeyframeAction>? Keyframes { get; set; }
        public AnimDivideData? Division { get; set; }

        /// <summary>Calculates the frames of all callbacks. They change when the length of the parts does.</summary>
        public void SetFrames()
        {
            foreach (var keyframe in Keyframes ?? [])
            {
                float time = keyframe.Event?.time ?? 0f;
                keyframe.Frame = Division?.FrameOf(time) ?? GetGameFrame(time);
            }
        }
    }

    readonly List<MotionPlan> m_plans = [];

    public static string GetEventName(EventType type) => EventNames[(int)type];

    /// <summary>
    /// Adds a callback for each event of this kind in a motion, or for its beginning if it has none. False when the
    /// motion has callbacks already.
    /// </summary>
    public bool AddKeyframeAction(string animName, EventType eventType, Action<SkeletonEvent?> call)
    {
        var plan = GetPlan(animName);
        if (plan.Keyframes is not null) return false;

        plan.Keyframes = [];
        string name = GetEventName(eventType);
        foreach (var found in figure?.FindMotion(animName)?.events ?? [])
            if (found.name.Contains(name, StringComparison.Ordinal)) plan.Keyframes.Add(new(found, call));
        if (plan.Keyframes.Count == 0) plan.Keyframes.Add(new(null, call));
        plan.SetFrames();
        return true;
    }

    /// <summary>Removes the callbacks of a motion. If it is being played, they are still called.</summary>
    public void RemoveKeyframeActionByAnimName(string animName) => FindPlan(animName)?.Keyframes = null;

    /// <summary>Removes the remaining callbacks of the present motion.</summary>
    public void ClearKeyFrameActionList() => m_keyframes = null;

    /// <summary>
    /// Sets how many steps each part of a motion lasts; negative to keep its own length. False when the motion lacks
    /// one of the events, has parts already, or the numbers don't fit.
    /// </summary>
    public bool AddAnimDivideData(string animName, IReadOnlyList<EventType> eventTypes, IReadOnlyList<int> actionFrames)
    {
        if (eventTypes.Count != actionFrames.Count + 1 || FindPlan(animName)?.Division is not null) return false;
        if (figure?.FindMotion(animName) is not { } motion) return false;
        if (AnimDivideData.Create(motion, [.. eventTypes.Select(GetEventName)], actionFrames) is not { } division)
            return false;

        var plan = GetPlan(animName);
        plan.Division = division;
        plan.SetFrames();
        return true;
    }

    MotionPlan? FindPlan(string animName)
    {
        foreach (var plan in m_plans)
            if (plan.Name == animName) return plan;
        return null;
    }

    MotionPlan GetPlan(string animName)
    {
        if (FindPlan(animName) is { } found) return found;

        var plan = new MotionPlan(animName);
        m_plans.Add(plan);
        return plan;
    }
}
