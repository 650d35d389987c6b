using kvo.engine.numbers;
using kvo.engine.timelines;

namespace kvo.engine.skeleton;

/// <summary>One figure's pose: where its bones are and what its slots show.</summary>
public sealed class Skeleton
{
    readonly float[] m_values;
    readonly Matrix3x2[] m_bones;
    readonly Slot[] m_slots;
    readonly List<int> m_order = [];
    SkinData m_skin;

    internal struct Slot
    {
        public AttachmentData? Attachment;
        public string Own;
        public bool IsSet;
        public float Alpha;
        public Material? Material;
    }

    public Skeleton(SkeletonData data)
    {
        Data = data;
        m_values = new float[data.bones.Count * 5];
        m_bones = new Matrix3x2[data.bones.Count];
        m_slots = new Slot[data.slots.Count];
        m_skin = data.skins.Count > 0 ? data.skins[0] : new SkinData();
        for (int i = 0; i < m_slots.Length; i++) m_slots[i].Own = data.slots[i].attachment;
        Pose(null, 0f);
    }

    public SkeletonData Data { get; }

    internal ReadOnlySpan<Slot> Slots => m_slots;
    internal IReadOnlyList<int> Order => m_order;

    /// <summary>From the bone's space to the figure's, in pixels.</summary>
    public ref readonly Matrix3x2 BoneMatrix(int bone) => ref m_bones[bone];

    public bool SetSkin(string name)
    {
        if (Data.FindSkin(name) is not { } skin) return false;

        m_skin = skin;
        for (int i = 0; i < m_slots.Length; i++) m_slots[i].Attachment = Find(i, m_slots[i].Own);
        return true;
    }

    /// <summary>Shows something else in a slot until a motion or another call changes it; empty for nothing.</summary>
    public bool SetAttachment(string slotName, string attachment)
    {
        int slot = Data.FindSlot(slotName);
        if (slot < 0 || attachment.Length > 0 && Find(slot, attachment) == null) return false;

        m_slots[slot].Own = attachment;
        m_slots[slot].IsSet = true;
        m_slots[slot].Attachment = Find(slot, attachment);
        return true;
    }

    public bool HasAttachment(string slotName, string attachment) =>
        Data.FindSlot(slotName) is >= 0 and var slot && Find(slot, attachment) != null;

    public void SetMaterial(string slotName, Material? material)
    {
        if (Data.FindSlot(slotName) is >= 0 and var slot) m_slots[slot].Material = material;
    }

    // Hot: every figure, every frame or step.
    internal void Pose(SkeletonMotion? motion, float time)
    {
        SetOwnValues();
        if (motion != null)
            foreach (var line in motion.bones) Apply(line, time);
        PoseSlots(motion, time);
        PoseBones();
    }

    /// <summary>Leads over from an older pose: <paramref name="rate"/> 0 is that, 1 the new one.</summary>
    internal void Mix(float[] older, float rate)
    {
        for (int i = 0; i < m_values.Length; i++) m_values[i] = older[i] + (m_values[i] - older[i]) * rate;
        PoseBones();
    }

    internal void SaveValues(ref float[]? to)
    {
        to ??= new float[m_values.Length];
        m_values.CopyTo(to, 0);
    }

    AttachmentData? Find(int slot, string attachment) =>
        attachment.Length == 0 ? null : m_skin.Find(slot, attachment) ?? Data.skins[0].Find(slot, attachment);

    void SetOwnValues()
    {
        for (int i = 0; i < Data.bones.Count; i++)
        {
            var bone = Data.bones[i];
            m_values[i * 5] = bone.angle;
            m_values[i * 5 + 1] = bone.x;
            m_values[i * 5 + 2] = bone.y;
            m_values[i * 5 + 3] = bone.scaleX;
            m_values[i * 5 + 4] = bone.scaleY;
        }
    }

    void Apply(BoneLine line, float time)
    {
        if (line.keys.Count == 0) return;

        float value = Evaluate(line.keys, time);
        ref float own = ref m_values[line.bone * 5 + (int)line.value];
        if (line.value >= BoneValue.ScaleX) own *= value;
        else own += value;
    }

    static float Evaluate(List<MotionKey> keys, float time)
    {
        int next = 0;
        while (next < keys.Count && keys[next].time <= time) next++;
        if (next == 0) return keys[0].value;

        var from = keys[next - 1];
        if (next == keys.Count) return from.value;

        var to = keys[next];
        return from.value + (to.value - from.value) * from.ease.Apply((time - from.time) / (to.time - from.time));
    }

    void PoseSlots(SkeletonMotion? motion, float time)
    {
        for (int i = 0; i < m_slots.Length; i++)
        {
            m_slots[i].Alpha = 1f;
            if (m_slots[i].IsSet) continue;

            m_slots[i].Own = Data.slots[i].attachment;
            m_slots[i].Attachment = Find(i, m_slots[i].Own);
        }
        m_order.Clear();
        if (motion != null)
        {
            foreach (var line in motion.slots) Apply(line, time);
            foreach (var key in motion.orders)
                if (key.time <= time)
                {
                    m_order.Clear();
                    m_order.AddRange(key.slots);
                }
        }
        if (m_order.Count == 0)
            for (int i = 0; i < m_slots.Length; i++) m_order.Add(i);
    }

    void Apply(SlotLine line, float time)
    {
        ref var slot = ref m_slots[line.slot];
        if (line.alphas.Count > 0) slot.Alpha = Evaluate(line.alphas, time);
        if (slot.IsSet) return;

        foreach (var key in line.attachments)
            if (key.time <= time) slot.Attachment = Find(line.slot, key.attachment);
    }

    void PoseBones()
    {
        for (int i = 0; i < m_bones.Length; i++)
        {
            var local = Turned(m_values[i * 5], m_values[i * 5 + 3], m_values[i * 5 + 4], m_values[i * 5 + 1], m_values[i * 5 + 2]);
            int parent = Data.bones[i].parent;
            m_bones[i] = parent < 0 ? local : local * m_bones[parent];
        }
    }

    /// <summary>The battle reads bones, so their sines are the same on every machine.</summary>
    internal static Matrix3x2 Turned(float degrees, float scaleX, float scaleY, float x, float y)
    {
        if (degrees == 0f) return new Matrix3x2(scaleX, 0f, 0f, scaleY, x, y);

        float angle = degrees * (MathF.PI / 180f);
        float sin = StableMath.Sin(angle);
        float cos = StableMath.Cos(angle);
        return new Matrix3x2(scaleX * cos, scaleX * sin, -scaleY * sin, scaleY * cos, x, y);
    }
}
