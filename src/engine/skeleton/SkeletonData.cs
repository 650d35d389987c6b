using kvo.engine.formats;
using kvo.engine.templates;
using kvo.engine.timelines;

namespace kvo.engine.skeleton;

/// <summary>
/// A figure of pictures on bones, with its motions. Lengths are pixels, x right, y up; angles are degrees,
/// counter-clockwise. Parents stand before their children.
/// </summary>
public sealed class SkeletonData : DataAsset
{
    public List<BoneData> bones = [];

    /// <summary>The slots from back to front.</summary>
    public List<SlotData> slots = [];
    public List<SkinData> skins = [];
    public List<SkeletonMotion> motions = [];

    // Hot, like the next one: rules change motions and ask for bones in every step.
    public SkeletonMotion? FindMotion(string motion)
    {
        foreach (var found in motions)
            if (found.name == motion) return found;
        return null;
    }

    public int FindBone(string bone)
    {
        for (int i = 0; i < bones.Count; i++)
            if (bones[i].name == bone) return i;
        return -1;
    }

    public int FindSlot(string slot)
    {
        for (int i = 0; i < slots.Count; i++)
            if (slots[i].name == slot) return i;
        return -1;
    }

    public SkinData? FindSkin(string skin) => skins.Find(found => found.name == skin);

    protected override void OnLoaded(ITemplateAssets assets) =>
        Resolve(picture => (Sprite?)assets.FindAsset(typeof(Sprite), picture));

    /// <summary>Gives each attachment its picture.</summary>
    public void Resolve(Func<string, Sprite?> find)
    {
        foreach (var skin in skins)
            foreach (var attachment in skin.attachments) attachment.Show(find(attachment.picture));
    }
}

public sealed class BoneData
{
    public string name = "";

    /// <summary>The number of the parent bone, -1 for the root.</summary>
    public int parent = -1;
    public float x;
    public float y;
    public float angle;
    public float scaleX = 1f;
    public float scaleY = 1f;
}

public sealed class SlotData
{
    public string name = "";
    public int bone;

    /// <summary>The attachment that the slot shows at first; empty for nothing.</summary>
    public string attachment = "";
    public Blend blend;
}

/// <summary>
/// The pictures of one look. The first skin is the usual one, and its pictures are used wherever another skin has none.
/// </summary>
public sealed class SkinData
{
    public string name = "";
    public List<AttachmentData> attachments = [];

    // Hot: every slot of every figure, every frame or step.
    public AttachmentData? Find(int slot, string attachment)
    {
        foreach (var found in attachments)
            if (found.slot == slot && found.name == attachment) return found;
        return null;
    }
}

public sealed class AttachmentData
{
    public int slot;
    public string name = "";
    public string picture = "";

    /// <summary>The place of the picture's pivot, seen from the bone.</summary>
    public float x;
    public float y;
    public float angle;
    public float scaleX = 1f;
    public float scaleY = 1f;

    public Sprite? Sprite { get; private set; }

    internal void Show(Sprite? sprite) => Sprite = sprite;
}

public sealed class SkeletonMotion
{
    public string name = "";

    /// <summary>The motion's length in seconds.</summary>
    public float length;
    public List<BoneLine> bones = [];
    public List<SlotLine> slots = [];
    public List<SkeletonEvent> events = [];
}

public enum BoneValue { Angle, X, Y, ScaleX, ScaleY }

/// <summary>How one value of a bone changes; it adds to the bone's own (scales multiply).</summary>
public sealed class BoneLine
{
    public int bone;
    public BoneValue value;
    public List<MotionKey> keys = [];
}

public sealed class MotionKey
{
    public float time;
    public float value;
    public Ease ease;
}

/// <summary>What a slot shows, and how strongly, from a moment on.</summary>
public sealed class SlotLine
{
    public int slot;
    public List<SlotKey> attachments = [];
    public List<MotionKey> alphas = [];
}

public sealed class SlotKey
{
    public float time;
    public string attachment = "";
}

public sealed class SkeletonEvent
{
    public float time;
    public string name = "";
    public int number;
    public float value;
    public string text = "";
}
