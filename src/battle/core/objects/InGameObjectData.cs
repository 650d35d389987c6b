namespace kvo.battle;

/// <summary>What the rules know of a figure: its motion, where it looks, and how long it takes to leave.</summary>
public sealed partial class InGameObjectData
{
    public enum LoopType
    {
        None = 0,
        Normal = 1,

        /// <summary>Plays the beginning once, then repeats what lies between the events LOOP_START and LOOP_END.</summary>
        Midway = 2,
    }

    /// <summary>How a figure leaves the field.</summary>
    public enum DestroyType
    {
        Instant = 0,
        Fade = 1,

        /// <summary>With its last motion, if it has one.</summary>
        Suitable = 2,
        SuitableAfterFade = 3,

        /// <summary>It stays to be seen.</summary>
        Dont = 4,

        /// <summary>It stays to be seen for five seconds more.</summary>
        Boss = 5,
    }

    /// <param name="figure">Null for somebody who isn't drawn as a figure.</param>
    public void SetupObject(SkeletonData? figure) => throw new NotImplementedException();

    public InGameObjectEvent GetInGameObjectEvent() => throw new NotImplementedException();

    public void ChangeAnimation(string animName, LoopType loopType) => throw new NotImplementedException();
    public bool IsEnableAnimation(string animName) => throw new NotImplementedException();
    public bool CheckSameNowAnim(string animName) => throw new NotImplementedException();

    /// <summary>One step of its motion.</summary>
    public void Action() => throw new NotImplementedException();

    /// <summary>Steps of the motion for each step of the battle.</summary>
    public void ChangeTimeScale(float timeScale) => throw new NotImplementedException();

    /// <summary>Seconds of the motion that is seen.</summary>
    public float GetTrackTime() => throw new NotImplementedException();
    public void SetTrackTime(float time) => throw new NotImplementedException();
    public void SetTrackTimeByFrame(int frame) => throw new NotImplementedException();
}
