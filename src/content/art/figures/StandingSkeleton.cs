/*
 * Builds a moving figure out of still pictures: one bone that stretches for breath, slots that
 * hold the pictures, and a motion for each entry of Moods. Both Build methods fill a fresh
 * instance, whose m_data and m_pictures grow together until Finish hands them over. Slots and
 * pictures have to come before the motions, because AddMotion looks up by name what AddSlot and
 * AddPicture have stored. A recipe gives a slot for each StandingLayer, with pictures that differ
 * by mood, while an enemy has a single picture that only breathes.
 */
using kvo.content.art.pictures;
using kvo.engine.skeleton;
using kvo.engine.timelines;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A large picture that breathes and blinks, with a motion for each mood and one for sleep.</summary>
public sealed class StandingSkeleton
{
    /// <summary>
    /// The scale of the pictures. They are drawn as large as the largest screen shows them, with thinner lines than at
    /// their own size.
    /// </summary>
    const float Scale = 1.25f;
    const float LineRate = 0.85f;

    /// <summary>Large figures have thick lines, so more pixels would show nothing more.</summary>
    internal const float Density = 1.2f;

    const int BreathFrames = 75;
    const float Breath = 1.01f;

    const string Calm = "calm", Sleep = "sleep";

    /// <summary>
    /// The game's names for the moods. A figure that blinks has closed eyes for a moment, like in its sleep.
    /// </summary>
    internal static readonly (string Mood, string Motion)[] Moods =
    [
        (Calm, "Emt1_Nor"), ("joy", "Emt2_Joy"), ("surprise", "Emt3_Sur"), ("sad", "Emt4_Sad"), (Sleep, "Emt5_Slp"),
    ];

    readonly string m_name;
    readonly SkeletonData m_data =
        new() { bones = [new BoneData { name = "root" }], skins = [new SkinData { name = "Skin_0" }] };
    readonly List<PictureJob> m_pictures = [];

    StandingSkeleton(string name) => m_name = $"pose.{name}";

    public static MovingFigure Build(ArtLibrary art, Recipe recipe)
    {
        var built = new StandingSkeleton(recipe.Name);
        var moods = Moods.ToDictionary(mood => mood.Mood, mood => new StandingFigure(art, recipe, mood.Mood));
        foreach (var layer in Enum.GetValues<StandingLayer>())
        {
            int slot = built.AddSlot(layer.ToString());
            foreach (var (mood, figure) in moods)
                if (mood == Calm || ChangesWith(mood, layer)) built.AddPicture(slot, mood, Layers(figure, layer));
        }
        foreach (var (mood, motion) in Moods) built.AddMotion(motion, mood);
        return built.Finish();
    }

    public static MovingFigure Build(ArtLibrary art, EnemyPlan plan)
    {
        var built = new StandingSkeleton(plan.Name);
        // These layers do not pass through Layers and are not enlarged, so a scale of 1 keeps
        // AddPicture from shrinking them. The skeleton has no Face, Brow or Arm slot, so AddChange
        // leaves early and the motions hold breath alone.
        built.AddPicture(built.AddSlot("Body"), Calm, [.. plan.DrawLarge(art)], scale: 1f);
        foreach (var (_, motion) in Moods) built.AddMotion(motion, Calm);
        return built.Finish();
    }

    /// <summary>
    /// Decides both which pictures a mood gets and which slots its motion sets, so the two stay in
    /// step. Calm counts for Face and Brow as well, so its motion sets them too.
    /// </summary>
    static bool ChangesWith(string mood, StandingLayer layer) => layer switch
    {
        StandingLayer.Face or StandingLayer.Brow => true,
        StandingLayer.Arm => mood == Sleep,
        _ => false,
    };

    MovingFigure Finish() => new(m_name, m_data, m_pictures);

    static List<Layer> Layers(StandingFigure figure, StandingLayer layer) =>
    [
        .. figure.Layers.Where(entry => entry.Layer == layer)
            .Select(entry => entry.Drawn.Under(SKMatrix.CreateScale(Scale, Scale)))
            .Select(drawn => drawn with { LineRate = drawn.LineRate * LineRate }),
    ];

    int AddSlot(string name)
    {
        m_data.slots.Add(new SlotData { name = name, attachment = Calm });
        return m_data.slots.Count - 1;
    }

    void AddPicture(int slot, string name, IReadOnlyList<Layer> layers, float scale = Scale)
    {
        // A mood may have nothing in a layer. No picture is stored then, and AddChange, finding
        // none, writes an empty name.
        if (layers.Count == 0) return;

        var picture = new PictureJob($"{m_name}.{m_data.slots[slot].name}.{name}", Sketch.Around(layers), Density);
        m_pictures.Add(picture);
        // The attachment undoes the enlargement: at 1.25 it shrinks the picture to 0.8, so the
        // figure keeps its size.
        m_data.skins[0].attachments.Add(new AttachmentData
        {
            slot = slot, name = name, picture = picture.Name,
            scaleX = 1f / scale, scaleY = 1f / scale
        });
    }

    void AddMotion(string name, string mood)
    {
        var motion = new SkeletonMotion { name = name, length = MotionTime.OfEvent(2 * BreathFrames) };
        // Five keys half a breath apart, at frames 0, 37.5, 75, 112.5 and 150, go 1, 1.01, 1,
        // 1.01, 1. The two breaths end at the value where they began, so the motion can repeat
        // without a jump.
        motion.bones.Add(new BoneLine
        {
            value = BoneValue.ScaleY,
            keys = [.. Enumerable.Range(0, 5).Select(half => new MotionKey
            {
                time = MotionTime.OfFrame(half * BreathFrames / 2f), value = half % 2 == 0 ? 1f : Breath,
                ease = Ease.InOutQuad,
            })],
        });
        foreach (var layer in Enum.GetValues<StandingLayer>())
            if (ChangesWith(mood, layer)) AddChange(motion, layer, mood);
        m_data.motions.Add(motion);
    }

    void AddChange(SkeletonMotion motion, StandingLayer layer, string mood)
    {
        int slot = m_data.FindSlot(layer.ToString());
        if (slot < 0) return;

        bool hasMood = m_data.skins[0].Find(slot, mood) != null;
        var line = new SlotLine { slot = slot, attachments = [new SlotKey { attachment = hasMood ? mood : "" }] };
        motion.slots.Add(line);
        // Only the calm face blinks. Between closed and open it borrows the picture that the sleep
        // mood put in the same slot.
        if (mood != Calm || layer != StandingLayer.Face) return;

        var (closed, open) = MotionTime.OfBlink(m_name, 2 * BreathFrames);
        line.attachments.Add(new SlotKey { time = closed, attachment = Sleep });
        line.attachments.Add(new SlotKey { time = open, attachment = mood });
    }
}
