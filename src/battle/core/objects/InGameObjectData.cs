namespace kvo.battle;

/// <summary>The rules' knowledge of a figure: its motion, its direction, and how it disappears.</summary>
public sealed partial class InGameObjectData
{
    public enum LoopType
    {
        None = 0,
        Normal = 1,

        /// <summary>
        /// Plays the beginning once, and then repeats the part between the events LOOP_START and LOOP_END.
        /// </summary>
        Midway = 2,
    }

    SkeletonData? m_figure;

    float m_scale;
    InGameObjectEvent m_event = new(null);

    bool m_isDrawnRight;

    public bool IsLookAtRight { get; private set; }

    /// <summary>Whether the figure has to be mirrored for its present direction.</summary>
    public bool IsMirrored => IsLookAtRight != m_isDrawnRight;

    /// <summary>
    /// Prepares a new figure. Also called when a fighter changes into another character: nothing of the old figure is
    /// kept.
    /// </summary>
    /// <param name="figure">Null for somebody who isn't drawn as a figure.</param>
    /// <param name="drawSize">Percent.</param>
    /// <param name="isDrawnRight">Whether the figure was drawn looking to the right. Most look to the left.</param>
    public void SetupObject(SkeletonData? figure, int drawSize = 100, bool isDrawnRight = false)
    {
        m_isDrawnRight = isDrawnRight;
        m_figure = figure;
        m_scale = drawSize / 100f;
        m_event = new(figure);
        Return();
    }

    public InGameObjectEvent GetInGameObjectEvent() => m_event;
    public bool IsSkeletonObject => m_figure is not null;
    public bool IsEnableAnimation(string animName) => m_figure?.FindMotion(animName) is not null;
    public bool CheckSameNowAnim(string animName) => m_event.Motion is not null && m_event.MotionName == animName;

    /// <summary>Begins a motion, unless the figure is disappearing.</summary>
    public void ChangeAnimation(string animName, LoopType loopType)
    {
        if (Leaving is null) m_event.ChangeAnimationState(animName, loopType);
    }

    /// <summary>One step of its motion.</summary>
    public void Action()
    {
        m_event.Action();
        UpdateLostMotion();
    }

    /// <summary>Sets how many frames of the motion pass in a step.</summary>
    public void ChangeTimeScale(float timeScale) => m_event.TimeScale = timeScale;

    /// <summary>The visible moment of the motion, in seconds.</summary>
    public float GetTrackTime() => m_event.TrackTime;
    public void SetTrackTime(float time) => m_event.TrackTime = time;
    public void SetTrackTimeByFrame(int frame) => SetTrackTime(frame * Clock.StepLength);

    public void ResumeAnim() => m_event.IsPaused = false;
    public void PauseAnim() => m_event.IsPaused = true;

    public void LookAtRight(bool lookAtRight) => IsLookAtRight = lookAtRight;

    /// <summary>
    /// The place of a bone, relative to the figure, in field units of a map of usual size. Null if the figure has no
    /// such bone.
    /// </summary>
    public Vector2? FindBonePosition(string boneName)
    {
        if (m_figure?.FindBone(boneName) is not (>= 0 and int bone)) return null;

        var bonePixels = SkeletonPose.BonePosition(m_figure, m_event.Motion, m_event.TrackTime, bone);
        var place = bonePixels * m_scale / FieldObject.PixelsPerUnit;
        return IsMirrored ? place with { X = -place.X } : place;
    }
}
