/*
 * Writes the bone lines, slot lines and events of one motion from an enemy's keys. The constructor
 * first completes the keys so that they reach from frame 0 to the clip's end; all later steps rely
 * on that. Build then handles the whole figure on bone 0, each piece by its slot, the clouds and
 * the events. It fills a motion that the object keeps, so an object is good for one call of Build.
 * The skeleton's bones and slots have to exist before, with the pieces in the first slots.
 */
using kvo.engine.skeleton;
using kvo.engine.timelines;

namespace kvo.content.art.figures;

/// <summary>Turns a clip into a motion of one enemy. Its values are relative to the pieces at rest.</summary>
sealed class EnemyMotion
{
    /// <summary>
    /// Clips that end in the pose of their first key, so that they repeat without a jump; others
    /// end at rest.
    /// </summary>
    static readonly HashSet<string> Loops = ["wait", "walk", "slump"];

    readonly SkeletonData m_data;
    readonly EnemyClip m_clip;
    readonly List<EnemyKey> m_keys;
    readonly int m_pieces;
    readonly SkeletonMotion m_motion = new();

    public EnemyMotion(SkeletonData data, EnemyPlan plan, EnemyClip clip)
    {
        m_data = data;
        m_clip = clip;
        m_pieces = plan.Pieces.Count;
        // A copy, because keys are added below and the clip's own list must stay as it is.
        m_keys = [.. clip.Keys];
        // Has to come before the closing key, which may repeat the first one. Keys at 10 and 20 in
        // a clip of 30 frames become 0, 10, 20 and 30.
        if (m_keys[0].Frame > 0) m_keys.Insert(0, new EnemyKey(0));
        if (m_keys[^1].Frame < clip.Length)
            m_keys.Add((Loops.Contains(clip.Name) ? m_keys[0] : new EnemyKey(0)) with { Frame = clip.Length });
    }

    /// <summary>
    /// The name given here decides which events are added, while the clip's own name only decides
    /// how the keys are closed.
    /// </summary>
    public SkeletonMotion Build(string name)
    {
        m_motion.name = name;
        m_motion.length = MotionTime.OfEvent(m_clip.Length);
        AddMoves(0, "all");
        AddLine(0, BoneValue.ScaleX, key => key.Wide, still: 1f);
        AddLine(0, BoneValue.ScaleY, key => key.Grow, still: 1f);
        for (int slot = 0; slot < m_pieces; slot++)
        {
            AddMoves(m_data.slots[slot].bone, m_data.slots[slot].name);
            AddSlot(slot);
        }
        // Only the first key with clouds counts; they rise from there to the end of the clip.
        if (m_keys.Find(key => key.HasPuffs) is { } puffs)
        {
            AddPuffs(puffs.Frame);
            AddEvent(puffs.Frame, "SHADOW_OFF");
        }
        // Bosses stay in "sp_wait" for longer than it lasts. Without a loop they would freeze meanwhile.
        if ((name == "sp_wait" ? m_keys[0] : m_keys.Find(key => key.IsLoopStart)) is { } loop)
        {
            AddEvent(loop.Frame, "LOOP_START");
            AddEvent(m_clip.Length, "LOOP_END");
        }
        if (name == "attack") AddEvents(hit: "ATTACK_HIT_shot");
        // Special actions wait for an event of their own. Without it they hit at once, from the middle of the field.
        if (name == "sp_attack") AddEvents(hit: "ACTION_shot");
        return m_motion;
    }

    void AddEvent(int frame, string name) =>
        m_motion.events.Add(new SkeletonEvent { time = MotionTime.OfEvent(frame), name = name });

    /// <summary>
    /// A piece that a key doesn't name gets the default move with zeros. It returns to rest at that
    /// key instead of keeping its last pose.
    /// </summary>
    void AddMoves(int bone, string piece)
    {
        AddLine(bone, BoneValue.Angle, key => -key.Moves.GetValueOrDefault(piece).Angle);
        AddLine(bone, BoneValue.X, key => key.Moves.GetValueOrDefault(piece).X);
        AddLine(bone, BoneValue.Y, key => -key.Moves.GetValueOrDefault(piece).Y);
    }

    void AddLine(int bone, BoneValue value, Func<EnemyKey, float> read, float still = 0f)
    {
        if (m_keys.TrueForAll(key => read(key) == still)) return;

        m_motion.bones.Add(new BoneLine { bone = bone, value = value, keys = Keys(read) });
    }

    List<MotionKey> Keys(Func<EnemyKey, float> read) =>
        [.. m_keys.Select(
            key => new MotionKey { time = MotionTime.OfFrame(key.Frame), value = read(key), ease = Ease.InOutQuad })];

    /// <summary>
    /// The fade belongs to the whole figure, so each piece gets the same alphas. Pictures are
    /// listed only if the piece shows something other than "own" at some key.
    /// </summary>
    void AddSlot(int slot)
    {
        var line = new SlotLine { slot = slot };
        if (m_keys.Exists(key => key.Fade != 1f)) line.alphas = Keys(key => key.Fade);
        if (m_keys.Exists(key => Shown(slot, key) != "own"))
            line.attachments = m_keys.ConvertAll(
                key => new SlotKey { time = MotionTime.OfFrame(key.Frame), attachment = Shown(slot, key) });
        if (line.alphas.Count + line.attachments.Count > 0) m_motion.slots.Add(line);
    }

    string Shown(int slot, EnemyKey key)
    {
        var piece = m_data.slots[slot].name;
        // The order of these tests is the rule: being underground or gone wins over a veil, and a
        // veil over the hurt picture. The mound is exempt from the first test only.
        if (key.IsUnderground && piece != "mound" || key.Moves.GetValueOrDefault(piece).IsGone) return "";
        if (key.Veil != null) return key.Veil;
        // A piece without a hurt picture in the skin keeps its own one.
        return key.IsHurt && m_data.skins[0].Find(slot, "hurt") != null ? "hurt" : "own";
    }

    void AddPuffs(int frame)
    {
        const float rise = 20f;
        float from = MotionTime.OfFrame(frame), to = MotionTime.OfFrame(m_clip.Length);
        for (int i = 1; i <= 3; i++)
        {
            // The skeleton must have the slots "puff1" to "puff3", behind those of the pieces.
            int slot = m_data.FindSlot($"puff{i}");
            m_motion.slots.Add(new SlotLine
            {
                slot = slot,
                attachments = [new SlotKey { time = from, attachment = "puff" }],
                alphas = [new MotionKey { time = from, value = 1f }, new MotionKey { time = to }],
            });
            m_motion.bones.Add(new BoneLine
            {
                bone = m_data.slots[slot].bone,
                value = BoneValue.Y,
                keys = [new MotionKey { time = from, ease = Ease.OutQuad }, new MotionKey { time = to, value = rise }],
            });
        }
    }

    /// <summary>Adds the events of a blow: where the clip names an effect, or where a piece flies off.</summary>
    /// <param name="hit">The event that strikes or shoots.</param>
    void AddEvents(string hit)
    {
        // Without an effect or a lost piece, the middle key is the blow. It is counted in the
        // completed keys: of 0, 10, 20 and 30 it is the one at 20.
        var blow = m_keys.Find(key => key.Effect != null || key.Moves.Values.Any(move => move.IsGone))
            ?? m_keys[m_keys.Count / 2];
        // The neighbouring keys time the preparation and the recovery. A blow at 20 among 0, 10,
        // 20 and 30 is ready at 10, triggers and hits at 20, and waits from 30.
        int after = m_keys.Find(key => key.Frame > blow.Frame)?.Frame ?? m_clip.Length;
        int ready = m_keys.FindLast(key => key.Frame < blow.Frame)?.Frame ?? 0;
        (int Frame, string Name)[] events =
            [(0, "ATTACK_START"), (ready, "ATTACK_READY"), (blow.Frame, "ATTACK_TRIGGER"),
                (blow.Frame, hit), (after, "ATTACK_WAIT"), (m_clip.Length, "ATTACK_END")];
        // The trigger is added before the hit although both have the same frame. Only the hit
        // carries the text "shot".
        foreach (var (frame, name) in events)
            m_motion.events.Add(new SkeletonEvent
            {
                time = MotionTime.OfEvent(frame), name = name,
                text = name == hit ? "shot" : ""
            });
    }
}
