/*
 * Translates an effect plan into skeleton data, its single motion and the pictures it shows. Build
 * runs the constructor, which calls Add for each sprite from back to front, and then wraps the
 * result in a MovingFigure. Add appends a bone, a slot and an attachment, then writes the lines
 * that change over time. Y values and angles change their sign on the way from the plan to the
 * skeleton, both at rest and in the keys. Pictures are collected by name, so that sprites can
 * share one.
 */
using kvo.content.art.colours;
using kvo.content.art.pictures;
using kvo.engine.skeleton;
using kvo.engine.timelines;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>
/// An effect or a missile as a skeleton with one motion, "play". Each sprite has a bone and a slot of its own.
/// </summary>
public sealed class EffectSkeleton
{
    public const string Motion = "play";

    readonly ArtLibrary m_art;
    readonly EffectPlan m_plan;
    /// <summary>
    /// The root has to be bone 0, since the sprites' bones name it as their parent.
    /// </summary>
    readonly SkeletonData m_data =
        new() { bones = [new BoneData { name = "root" }], skins = [new SkinData { name = "Skin_0" }] };
    readonly SkeletonMotion m_motion;
    readonly Dictionary<string, PictureJob> m_pictures = [];

    EffectSkeleton(ArtLibrary art, EffectPlan plan)
    {
        m_art = art;
        m_plan = plan;
        m_motion = new SkeletonMotion { name = Motion, length = MotionTime.OfEvent(plan.Length) };
        m_data.motions.Add(m_motion);
        foreach (var sprite in plan.Sprites) Add(sprite);
    }

    public static MovingFigure Build(ArtLibrary art, EffectPlan plan)
    {
        var built = new EffectSkeleton(art, plan);
        return new MovingFigure($"fx.{plan.Name}", built.m_data, [.. built.m_pictures.Values]) { IsLoop = plan.IsLoop };
    }

    void Add(EffectSprite sprite)
    {
        // Both indices are taken before anything is appended. The root shifts the bones by one, so
        // the first sprite has slot 0 and bone 1.
        int slot = m_data.slots.Count, bone = m_data.bones.Count;
        // This is the sprite at rest. The keys' x, y and turn are offsets from it, which is why a
        // line of zeros can be left out below.
        m_data.bones.Add(new BoneData
        {
            name = $"sprite{slot}", parent = 0, x = sprite.Place.X, y = -sprite.Place.Y,
            angle = -sprite.Turned
        });
        m_data.slots.Add(new SlotData { name = $"sprite{slot}", bone = bone });
        m_data.skins[0].attachments.Add(new AttachmentData { slot = slot, name = "shown", picture = Picture(sprite) });

        AddLine(bone, BoneValue.X, sprite, key => key.X);
        AddLine(bone, BoneValue.Y, sprite, key => -key.Y);
        AddLine(bone, BoneValue.Angle, sprite, key => -key.Turn);
        AddLine(bone, BoneValue.ScaleX, sprite, key => key.Size, still: 1f);
        AddLine(bone, BoneValue.ScaleY, sprite, key => key.Size, still: 1f);
        // The sprite appears at its first key. In an effect of 30 frames, keys at 5 and 20 show it
        // at 5 and take it away at 20; with a last key at 30 it stays until the end.
        var line = new SlotLine
        {
            slot = slot,
            attachments = [new SlotKey { time = MotionTime.OfFrame(sprite.Keys[0].Frame), attachment = "shown" }]
        };
        if (sprite.Keys[^1].Frame < m_plan.Length)
            line.attachments.Add(new SlotKey { time = MotionTime.OfFrame(sprite.Keys[^1].Frame) });
        if (sprite.Keys.Any(key => key.Fade != 1f)) line.alphas = Keys(sprite, key => key.Fade);
        m_motion.slots.Add(line);
    }

    /// <summary>
    /// Writes a line only if some key differs from the value at rest. That value is 0 for places
    /// and angles but 1 for scales, so scale lines must pass it.
    /// </summary>
    void AddLine(int bone, BoneValue value, EffectSprite sprite, Func<EffectKey, float> read, float still = 0f)
    {
        if (sprite.Keys.Any(key => read(key) != still))
            m_motion.bones.Add(new BoneLine { bone = bone, value = value, keys = Keys(sprite, read) });
    }

    static List<MotionKey> Keys(EffectSprite sprite, Func<EffectKey, float> read) =>
        [.. sprite.Keys.Select(
            key => new MotionKey { time = MotionTime.OfFrame(key.Frame), value = read(key), ease = Ease.Linear })];

    string Picture(EffectSprite sprite)
    {
        // The name holds the replacing colours, each once: a star tinted rose in the effect "hit"
        // is "fx.hit.star.rose", although five colours are replaced. A picture is drawn only for
        // the first sprite with its name.
        var name = string.Join('.', new[] { $"fx.{m_plan.Name}.{sprite.Part}" }.Concat(sprite.Paint.Values.Distinct()));
        if (!m_pictures.ContainsKey(name)) m_pictures.Add(name, new PictureJob(name, Draw(sprite), density: 1f));
        return name;
    }

    Sketch Draw(EffectSprite sprite)
    {
        if (!sprite.IsText)
            return Sketch.Around([new Layer(m_art[sprite.Part], SKMatrix.Identity, new ColorSet(sprite.Paint))]);

        // Written words get a canvas of fixed size, whatever their length. Underscores stand for
        // spaces because the sprite's line is split at spaces: "text.LV_UP!" shows "LV UP!".
        const int width = 160, height = 44;
        var text = sprite.Part[EffectSprite.TextPart.Length..].Replace('_', ' ');
        return new Sketch(width, height, new SKPoint(width / 2f, height / 2f), [])
        {
            Letters =
                [new Lettering(text, new SKPoint(0f, 11f), 32f, "Black", "sun", Ink: 3f, Align: SKTextAlign.Center)],
        };
    }
}
