/*
 * Turns a moment of a motion into matrices for bones and contents for slots. Pose starts from the
 * figure as built, adds the motion's lines to the values of each bone, and then multiplies the
 * matrices from parent to child. To blend, a caller saves the values with SaveValues, poses the
 * new motion and then calls Mix, which works out the matrices again. Slots set by SetAttachment
 * keep their content through all this until they are released.
 */
namespace kvo.engine.skeleton;

/// <summary>One figure's pose: where its bones are and what its slots show.</summary>
public sealed class Skeleton
{
    /// <summary>
    /// Five numbers per bone in the order of BoneValue, relative to the parent: bone 2 has entries
    /// 10 to 14.
    /// </summary>
    readonly float[] m_values;
    readonly Matrix3x2[] m_bones;
    readonly Slot[] m_slots;
    SkinData m_skin;

    internal struct Slot
    {
        public AttachmentData? Attachment;
        /// <summary>
        /// The name of the content apart from any motion, kept so that SetSkin can look it up again
        /// in another skin.
        /// </summary>
        public string Own;
        public bool IsSet;
        public float Alpha;
        public Material? Material;
    }

    public Skeleton(SkeletonData data)
    {
        Data = data;
        m_values = new float[data.bones.Count * SkeletonPose.ValueCount];
        m_bones = new Matrix3x2[data.bones.Count];
        m_slots = new Slot[data.slots.Count];
        m_skin = data.skins.Count > 0 ? data.skins[0] : new SkinData();
        for (int i = 0; i < m_slots.Length; i++) m_slots[i].Own = data.slots[i].attachment;
        // Poses at once, so bone matrices can be read before any motion plays.
        Pose(null, 0f);
    }

    public SkeletonData Data { get; }

    internal ReadOnlySpan<Slot> Slots => m_slots;

    /// <summary>The matrix from the bone's space to the figure's, in pixels.</summary>
    public ref readonly Matrix3x2 BoneMatrix(int bone) => ref m_bones[bone];

    public bool SetSkin(string name)
    {
        if (Data.FindSkin(name) is not { } skin) return false;

        m_skin = skin;
        // Slots that are set need this, because Pose passes them over. The others show their own
        // content until the next Pose applies the motion again.
        for (int i = 0; i < m_slots.Length; i++) m_slots[i].Attachment = Find(i, m_slots[i].Own);
        return true;
    }

    /// <summary>
    /// Changes the content of a slot; empty for nothing. Motions can't change it until the slot is released.
    /// </summary>
    public bool SetAttachment(string slotName, string attachment)
    {
        int slot = Data.FindSlot(slotName);
        // An empty name is accepted for any existing slot. On failure the slot stays as it was.
        if (slot < 0 || attachment.Length > 0 && Find(slot, attachment) == null) return false;

        m_slots[slot].Own = attachment;
        m_slots[slot].IsSet = true;
        m_slots[slot].Attachment = Find(slot, attachment);
        return true;
    }

    /// <summary>Lets motions decide again what a slot shows.</summary>
    public void ReleaseSlot(string slotName)
    {
        // Only lifts the hold; the content itself changes with the next Pose.
        if (Data.FindSlot(slotName) is >= 0 and var slot) m_slots[slot].IsSet = false;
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
        // The motion's lines add to or multiply what is there, so each pose must begin with the
        // bone's own values. Otherwise a line of 10 on an angle of 30 would give 40, then 50.
        for (int i = 0; i < m_bones.Length; i++) SkeletonPose.SetOwn(Data.bones[i], Values(i));
        if (motion != null)
            foreach (var line in motion.bones) SkeletonPose.Apply(line, time, Values(line.bone));
        PoseSlots(motion, time);
        PoseBones();
    }

    /// <summary>
    /// Mixes an older pose with the new one: at <paramref name="rate"/> 0 the older one is shown, at 1 the new one.
    /// </summary>
    internal void Mix(float[] older, float rate)
    {
        // Plain mixing of numbers: from 10 to 30 at rate 0.25 gives 15. Slots aren't mixed and
        // show the new pose's content at once.
        for (int i = 0; i < m_values.Length; i++) m_values[i] = older[i] + (m_values[i] - older[i]) * rate;
        PoseBones();
    }

    internal void SaveValues(ref float[]? to)
    {
        // The caller's buffer is used again once it exists, so it must come from a skeleton with
        // as many bones.
        to ??= new float[m_values.Length];
        m_values.CopyTo(to, 0);
    }

    /// <summary>
    /// The current skin goes first, then the first skin fills its gaps. Null means that the slot
    /// shows nothing.
    /// </summary>
    AttachmentData? Find(int slot, string attachment) =>
        attachment.Length == 0 ? null : m_skin.Find(slot, attachment) ?? Data.skins[0].Find(slot, attachment);

    Span<float> Values(int bone) => m_values.AsSpan(bone * SkeletonPose.ValueCount, SkeletonPose.ValueCount);

    void PoseSlots(SkeletonMotion? motion, float time)
    {
        for (int i = 0; i < m_slots.Length; i++)
        {
            // Strength is reset before the hold is checked, because motions may fade a slot even
            // while its content is set.
            m_slots[i].Alpha = 1f;
            if (m_slots[i].IsSet) continue;

            m_slots[i].Own = Data.slots[i].attachment;
            m_slots[i].Attachment = Find(i, m_slots[i].Own);
        }
        if (motion != null)
            foreach (var line in motion.slots) Apply(line, time);
    }

    void Apply(SlotLine line, float time)
    {
        ref var slot = ref m_slots[line.slot];
        if (line.alphas.Count > 0) slot.Alpha = SkeletonPose.Evaluate(line.alphas, time);
        if (slot.IsSet) return;

        // The last key reached wins, so keys must be in order of time: with keys at 0 and 0.5,
        // time 0.7 shows the second. Before the first key the slot's own content stays.
        foreach (var key in line.attachments)
            if (key.time <= time) slot.Attachment = Find(line.slot, key.attachment);
    }

    void PoseBones()
    {
        for (int i = 0; i < m_bones.Length; i++)
        {
            var local = SkeletonPose.Matrix(Values(i));
            int parent = Data.bones[i].parent;
            // The parent's matrix must already be from this pass, which holds because parents
            // stand before children. A child at x 10 under an unturned parent at x 100 with scale
            // 2 lands at 120.
            m_bones[i] = parent < 0 ? local : local * m_bones[parent];
        }
    }
}
