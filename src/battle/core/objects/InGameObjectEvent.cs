namespace kvo.battle;

/// <summary>The clock of a figure's motions. It counts steps of the battle, so that blows fall on the same step whoever watches.</summary>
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

    public static string GetEventName(EventType type) => throw new NotImplementedException();

    /// <summary>The step on which a moment of a motion falls.</summary>
    public static int GetGameFrame(float seconds) => throw new NotImplementedException();

    /// <summary>Calls at each event of that kind, or at the beginning when there is none; false when that motion has its calls already.</summary>
    public bool AddKeyframeAction(string animName, EventType eventType, Action<SkeletonEvent?> call) => throw new NotImplementedException();

    public void RemoveKeyframeActionByAnimName(string animName) => throw new NotImplementedException();
    public void ClearKeyFrameActionList() => throw new NotImplementedException();

    /// <summary>Lets what lies between events of a motion last as many steps as told; below 0 stands for as many as it has.</summary>
    public bool AddAnimDivideData(string animName, EventType[] eventTypes, int[] actionFrames) => throw new NotImplementedException();

    /// <summary>Jumps to an event of the motion that plays now.</summary>
    public void Seek(EventType eventType) => throw new NotImplementedException();

    /// <summary>Calls at the end of the motion that plays now, each time or only once.</summary>
    public void AddCompleteCheck(Action callback, bool removeAfterCall) => throw new NotImplementedException();
}
