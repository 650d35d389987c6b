/*
 * Builds the bone lines, slot lines and events of one clip for one figure. Build first lets
 * ReadKeys fill m_keys with the poses adapted to the figure; the other steps read these keys and
 * write into m_motion, sharing one line per slot through Line. The skeleton data must already hold
 * its bones and slots, which are looked up by name. Steps that replace or shorten slot keys come
 * after those that set them, so their order matters.
 */
using kvo.engine.skeleton;
using kvo.engine.timelines;

namespace kvo.content.art.figures;

/// <summary>Turns a clip into a motion of one figure. Its values are relative to the bones at rest.</summary>
sealed class FigureMotion(SkeletonData data, Moves moves, Figure figure, Clip clip)
{
    public const string Ghost = "ghost";

    /// <summary>The event for the sound of the weapon.</summary>
    const string SoundEvent = "PlaySe";

    readonly SkeletonMotion m_motion = new() { name = clip.Name, length = MotionTime.OfEvent(clip.Length) };
    readonly List<(float Time, FigurePose Pose, Ease Ease)> m_keys = [];

    public SkeletonMotion Build()
    {
        ReadKeys();
        foreach (var joint in moves.Joints) AddAngles(joint);
        AddLine("root", BoneValue.X, pose => pose["x"]);
        // Poses count y downwards, hence the minus. The root bone already stands higher by the
        // lift, so a landed pose takes it off again: with a lift of 20 and y = -5, the value is 5
        // - 20 = -15.
        AddLine("root", BoneValue.Y, pose => -pose["y"] - (pose.IsLanded ? figure.Lift : 0f));
        // Scales rest at 1, not 0. The size of the figure is left out because the root bone has it
        // already.
        AddLine("root", BoneValue.ScaleX, pose => pose["wide"], still: 1f);
        AddLine("root", BoneValue.ScaleY, pose => pose["grow"], still: 1f);
        AddAttachments("face", pose => pose.Face ?? "face");
        AddAttachments("arrow", pose => pose.HasArrow ? "arrow" : "");
        AddFade();
        if (clip.Name == "wait") AddBlink();
        foreach (var sparks in moves.Sparks.Where(sparks => sparks.Clip == clip.Name)) AddSparks(sparks);
        AddEvents();
        return m_motion;
    }

    void ReadKeys()
    {
        var keys = figure.Poses(clip);
        for (int i = 0; i < keys.Count; i++)
        {
            // The ease sits on the key where a stretch begins, but IsQuick marks the key where it
            // ends. With keys at 0, 6 (quick) and 10, the key at 0 gets InQuad and the one at 6
            // InOutQuad.
            var ease = i + 1 < keys.Count && keys[i + 1].IsQuick ? Ease.InQuad : Ease.InOutQuad;
            m_keys.Add((MotionTime.OfFrame(keys[i].Frame), keys[i].Pose, ease));
        }
    }

    void AddAngles(Joint joint)
    {
        float rest = figure.Angle(joint, figure.Hold.Rest);
        // The bone rests at minus the rest angle, so the difference is turned round: rest 30 and
        // pose 50 give -20, and -30 - 20 = -50 is the pose in the engine's direction.
        AddLine(joint.Name, BoneValue.Angle, pose => rest - figure.Angle(joint, pose));
    }

    void AddLine(string bone, BoneValue value, Func<FigurePose, float> read, float still = 0f)
    {
        // A value that stays at rest in all keys needs no line.
        if (m_keys.TrueForAll(key => MathF.Abs(read(key.Pose) - still) < 0.001f)) return;

        m_motion.bones.Add(new BoneLine
        {
            bone = data.FindBone(bone),
            value = value,
            keys = [
                .. m_keys.Select(key => new MotionKey { time = key.Time, value = read(key.Pose), ease = key.Ease })],
        });
    }

    /// <summary>
    /// Lets the figure fade out: after the last key at full opacity, one picture of the whole figure replaces all
    /// parts.
    /// </summary>
    void AddFade()
    {
        // Finds the key before the first faded one: for 1, 1, 0.5, 0 this is key 1. A clip without
        // a fade gives -2 and one that starts faded gives -1; both get no ghost.
        int last = m_keys.FindIndex(key => key.Pose["fade"] != 1f) - 1;
        if (last < 0) return;

        int ghost = data.FindSlot(Ghost);
        Line(ghost).attachments = [new SlotKey { time = m_keys[last].Time, attachment = Ghost }];
        Line(ghost).alphas =
            [.. m_keys.Skip(last).Select(key => new MotionKey { time = key.Time, value = key.Pose["fade"] })];
        // The figure's own slots come before the ghost, so this loop reaches them but not the
        // sparks behind it. Later attachment keys are dropped, or a change of face would bring a
        // part back beside the ghost.
        for (int slot = 0; slot < ghost; slot++)
            Line(slot).attachments = [.. Line(slot).attachments.Where(key => key.time < m_keys[last].Time),
                new SlotKey { time = m_keys[last].Time }];
    }

    void AddAttachments(string slotName, Func<FigurePose, string> read)
    {
        int slot = data.FindSlot(slotName);
        if (slot < 0 || m_keys.TrueForAll(key => read(key.Pose) == data.slots[slot].attachment)) return;

        Line(slot).attachments =
            [.. m_keys.Select(key => new SlotKey { time = key.Time, attachment = read(key.Pose) })];
    }

    void AddBlink()
    {
        var (closed, open) = MotionTime.OfBlink(figure.Recipe.Name, clip.Length);
        // This replaces face keys set by AddAttachments, so it has to run after it.
        Line(data.FindSlot("face")).attachments =
        [
            new SlotKey { time = closed, attachment = "blink" },
            new SlotKey { time = open, attachment = "face" },
        ];
    }

    void AddSparks(Sparks sparks)
    {
        const float rise = 34f;
        float from = MotionTime.OfFrame(sparks.From), to = MotionTime.OfFrame(sparks.To);
        for (int i = 1; i <= sparks.Places.Count; i++)
        {
            int slot = data.FindSlot($"spark{i}");
            var line = Line(slot);
            line.attachments = [new SlotKey { time = from, attachment = "spark" }];
            // Each spark peaks later than the one before: from 0 to 0.9, the first three peak at
            // 0.1, 0.2 and 0.3. More than nine places would put the peak behind the end and the
            // keys out of order.
            line.alphas = [new MotionKey { time = from, value = 0f },
                new MotionKey { time = from + (to - from) * i / 9f, value = 1f },
                new MotionKey { time = to, value = 0f }];
            m_motion.bones.Add(new BoneLine
            {
                bone = data.slots[slot].bone,
                value = BoneValue.Y,
                keys = [new MotionKey { time = from, ease = Ease.OutQuad }, new MotionKey { time = to, value = rise }],
            });
        }
    }

    void AddEvents()
    {
        var events = clip.Name == "attack" ? clip.Events.Concat(moves.AttackEvents) : clip.Events;
        // A weapon without an entry gets 0, which drops the sound event below. Otherwise the swing
        // replaces the event's own number.
        int swing = moves.Swings.GetValueOrDefault(figure.Recipe["weapon"]!);
        m_motion.events = [.. events.OrderBy(motionEvent => motionEvent.Frame)
            .Where(motionEvent => motionEvent.Name != SoundEvent || swing > 0)
            .Select(motionEvent => new SkeletonEvent
            {
                time = MotionTime.OfEvent(motionEvent.Frame),
                name = motionEvent.Name,
                number = motionEvent.Name == SoundEvent ? swing : motionEvent.Number,
                text = motionEvent.Text,
            })];
    }

    SlotLine Line(int slot)
    {
        if (m_motion.slots.Find(line => line.slot == slot) is { } line) return line;

        line = new SlotLine { slot = slot };
        m_motion.slots.Add(line);
        return line;
    }
}
