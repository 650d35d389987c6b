namespace kvo.battle;

/// <summary>What was hung on motions: calls at their events, and how long their parts last.</summary>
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

    /// <summary>Those two end with what differs, such as the bone from which a shot flies.</summary>
    static readonly string[] EventNames =
    [
        "", "ATTACK_START", "ATTACK_READY", "ATTACK_TRIGGER", "ATTACK_WAIT", "ATTACK_END", "ATTACK_HIT_",
        "LOOP_START", "LOOP_END", "SHADOW_ON", "SHADOW_OFF", "ACTION_",
    ];

    /// <summary>One call at one frame of a motion.</summary>
    sealed record KeyframeAction(SkeletonEvent? Event, Action<SkeletonEvent?> Call)
    {
        public int Frame { get; set; }
    }

    /// <summary>A motion on which something was hung.</summary>
    sealed class MotionPlan(string name)
    {
        public string Name => name;
        public List<KeyframeAction>? Keyframes { get; set; }
        public AnimDivideData? Division { get; set; }

        /// <summary>Dividing a motion moves what happens in it.</summary>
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
    /// Calls at each event of that kind in a motion; at its beginning when there is none. False when the motion has its
    /// calls already.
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

    /// <summary>If it plays now, it still makes its calls.</summary>
    public void RemoveKeyframeActionByAnimName(string animName)
    {
        if (FindPlan(animName) is { } plan) plan.Keyframes = null;
    }

    /// <summary>The motion that plays now makes no more calls.</summary>
    public void ClearKeyFrameActionList() => m_keyframes = null;

    /// <summary>
    /// Lets what lies between events of a motion last as many steps as told; below 0 stands for as many as it has.
    /// False when the motion lacks one of the events, is divided already, or the numbers don't fit.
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
