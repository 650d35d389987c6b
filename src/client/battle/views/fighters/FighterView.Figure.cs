namespace kvo.client.battle;

/// <summary>
/// The figure of a fighter. The rules decide which motion it shows, which moment of that, and in which direction it
/// looks.
/// </summary>
sealed partial class FighterView
{
    /// <summary>How many seconds one motion takes to blend into the next.</summary>
    const float MixSeconds = 0.1f;

    /// <summary>How far outside of the camera's view figures are still animated.</summary>
    const float ViewMargin = 2f;

    /// <summary>How many frames a hit is visible as a flash.</summary>
    const float FlashFrames = 2f;

    /// <summary>Frames from the fighter's landing until the figure stands still.</summary>
    const float LandingFrames = 6f;
    const float LandingSquash = 0.3f;

    /// <summary>How many degrees a figure turns in each step when it is thrown off the field.</summary>
    const float TumbleAngle = 30f;
    const string HurtMotion = "damage";
    const string RestMotion = "wait";
    const string WinMotion = "win";

    /// <summary>The motion of a fallen boss.</summary>
    const string FallenMotion = "fallen";

    // The slot of the figure's tail. Another tail marks those who have come back to life.
    const string TailSlot = "En_Tail";
    const string RevivedTail = "En_Tail2";

    static readonly Material Petrified = new(Look.Grey);
    static readonly Material Arriving = new(Look.Shape) { ShapeColor = Color.White };

    readonly SkeletonEffectEvent m_motionEvents;
    SkeletonView? m_figure;
    SpriteView? m_shadow;
    Vector3 m_shadowScale = Vector3.One;
    SkeletonMotion? m_hurtMotion;

    /// <summary>Seconds since the last hit; larger than the motion's length if the fighter isn't hurt.</summary>
    float m_hurtTime;
    float m_landedFrames;

    /// <summary>Seconds that the figure has been shown since the battle stopped moving it.</summary>
    float m_restTime;
    float m_tumble;

    /// <summary>Whether the fighter has a shadow. Some motions take the body away, and its shadow with it.</summary>
    bool m_hasShadow;

    /// <summary>Shows that the fighter was hit.</summary>
    public void Hurt() => m_hurtTime = 0f;

    void CreateFigure(SceneObject? template)
    {
        if (template == null) return;

        var body = template.Copy(m_floating);
        m_figure = body.Get<SkeletonView>();
        m_figure?.MixSeconds = MixSeconds;
        m_hurtMotion = m_figure?.Data?.FindMotion(HurtMotion);
        // The shadow stays on the ground when its owner floats.
        m_shadow = body.Find<SpriteView>("0");
        if (m_shadow == null) return;

        m_shadowScale = m_shadow.Place.LocalScale;
        m_shadow.Object.SetParent(m_root);
        m_shadow.Place.LocalPosition = new Vector3(0f, 0f, 1f);
        m_shadow.Order = 0;
    }

    void BeginFigure()
    {
        m_hurtTime = float.MaxValue;
        m_landedFrames = IsNew && Fighter is Player && m_views.Battle.GameTime > 0 ? 0f : float.MaxValue;
        m_restTime = 0f;
        m_hasShadow = true;
        m_figure?.Skeleton?.ReleaseSlot(TailSlot);
        m_motionEvents.Begin();
        TurnTo(0f);
        float size = Fighter.Data.DrawSize / 100f;
        m_shadow?.Place.LocalScale = m_shadowScale * new Vector3(size, size, 1f);
    }

    void UpdateFigure()
    {
        if (m_figure is not { } figure) return;

        float alpha = GetAlpha();
        var color = Fighter.Data.ColorSetting;
        figure.Color = color.WithAlpha(color.A * alpha);
        bool hasShadow = m_hasShadow && Fighter is not Character { IsBlowOff: true };
        m_shadow?.Color = Color.White.WithAlpha(hasShadow ? alpha : 0f);
        bool isStone = Fighter is Character character && character.Status.IsValid(CharacterStatus.Type.Petrifaction);
        figure.Material = isStone ? Petrified : m_landedFrames < LandingFrames ? Arriving : null;
        figure.Glow = m_hurtTime < FlashFrames * Clock.StepLength ? 1f : 0f;

        UpdateStance(figure.Place);
        if (Fighter is Character { IsBlowOff: true } thrown)
            TurnTo(m_tumble - thrown.BlowOffDirection * TumbleAngle * (Clock.FrameTime / Clock.StepLength));
        m_hurtTime += Clock.FrameTime;
        if (!BattleViews.IsInView(Place, ViewMargin))
        {
            m_motionEvents.PassOver(Fighter);
            return;
        }

        Pose(figure);
        m_motionEvents.Follow(Fighter);
        if (Fighter.Data.Statistics.RevivalCount > 0) figure.Skeleton?.SetAttachment(TailSlot, RevivedTail);
    }

    /// <summary>How opaque the figure is, from 0 to 1.</summary>
    float GetAlpha()
    {
        if (Fighter is Character { IsOffField: true }) return 0f;
        if (m_goneStep > 0)
            return Math.Clamp((BossSteps + FadeSteps - (Clock.Step - m_goneStep)) / (float)FadeSteps, 0f, 1f);

        return Fighter.InGameObjectData.Alpha;
    }

    void UpdateStance(Placement place)
    {
        float size = Fighter.Data.DrawSize / 100f;
        float squash = 0f;
        if (m_landedFrames < LandingFrames)
        {
            float part = m_landedFrames / LandingFrames;
            squash = LandingSquash * MathF.Cos(part * MathF.PI * 1.5f) * (1f - part);
            m_landedFrames += Clock.FrameTime * Clock.FramesPerSecond;
        }
        float width = size * (1f + squash);
        place.LocalScale = new Vector3(Fighter.InGameObjectData.IsMirrored ? -width : width, size * (1f - squash), 1f);
    }

    /// <summary>Turns the figure around the middle of its body.</summary>
    void TurnTo(float angle)
    {
        if (angle == m_tumble) return;

        m_tumble = angle;
        var middle = MarkerOf(Fighter, cCharacterUIOffsetDataTable.Type.BlowOffCenter);
        var turned = Vector2.Transform(middle, Matrix3x2.CreateRotation(angle * MathF.PI / 180f));
        m_figure?.Place.LocalPosition = new Vector3(middle - turned, 0f);
        m_figure?.Place.LocalAngles = new Vector3(0f, 0f, angle);
    }

    void Pose(SkeletonView figure)
    {
        var motion = Fighter.InGameObjectData.GetInGameObjectEvent();
        if (m_goneStep > 0 && figure.Data?.FindMotion(FallenMotion) is { } fallen)
        {
            m_restTime += Clock.FrameTime;
            Show(figure, fallen, Repeat(fallen, m_restTime, isLoop: false));
        }
        else if (m_goneStep > 0 || m_views.IsFightOver || motion.Motion == null) GoOnAlone(figure, motion);
        else if (m_hurtMotion is { } hurt && m_hurtTime < hurt.length && motion.IsLoop)
        {
            Show(figure, hurt, m_hurtTime);
        }
        else
        {
            m_restTime = 0f;
            float time = motion.TrackTime + motion.TrackSpeed * Clock.StepPart;
            Show(figure, motion.Motion, MathF.Min(time, motion.Motion.length));
        }
    }

    void Show(SkeletonView figure, SkeletonMotion? motion, float time)
    {
        figure.ShowMoment(motion, time);
        m_hasShadow = true;
        if (motion == null) return;

        foreach (var mark in motion.events)
            if (mark.time <= time && mark.name is ("SHADOW_ON" or "SHADOW_OFF")) m_hasShadow = mark.name == "SHADOW_ON";
    }

    /// <summary>
    /// Animates the figure when the rules don't: it finishes its motion, then cheers or stands. They no longer do after
    /// the end of the battle, and not yet when somebody who stands there has become another character.
    /// </summary>
    void GoOnAlone(SkeletonView figure, InGameObjectEvent last)
    {
        m_restTime += Clock.FrameTime;
        float time = last.TrackTime + m_restTime;
        bool isWinner = m_views.IsWon && !IsEnemy;
        // Those who were walking stop, or they would walk on the spot.
        bool isStopped = isWinner || Fighter is Character { ActionState: CharacterState.Type.Move };
        float end = !last.IsLoop ? last.Motion?.length ?? 0f : isStopped ? last.TrackTime : float.MaxValue;
        bool isAtEnd = time >= end && Fighter.InGameObjectData.Leaving == null;
        if (isAtEnd && figure.Data?.FindMotion(isWinner ? WinMotion : RestMotion) is { } rest)
            Show(figure, rest, Repeat(rest, time - end, isLoop: true));
        else Show(figure, last.Motion, last.Motion is { } motion ? Repeat(motion, time, last.IsLoop) : 0f);
    }

    /// <summary>The moment of a motion after some time. Some motions repeat only their middle part.</summary>
    static float Repeat(SkeletonMotion motion, float time, bool isLoop)
    {
        float start = 0f, end = motion.length;
        foreach (var mark in motion.events)
        {
            if (mark.name == "LOOP_START") (start, isLoop) = (mark.time, true);
            else if (mark.name == "LOOP_END") end = mark.time;
        }

        if (time < end) return time;
        return isLoop && end > start ? start + (time - end) % (end - start) : end;
    }
}
