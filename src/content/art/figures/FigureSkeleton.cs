/*
 * Builds the bones, slots, pictures and motions of a figure in one pass through the constructor,
 * from which Build takes the finished data. The steps share m_data and refer to each other by name
 * or by list index, so their order counts: bones before the slots that hang on them, and motions
 * last, because FigureMotion looks up both. Positions come in with y downwards and are flipped
 * when a bone is made.
 */
using kvo.engine.skeleton;

namespace kvo.content.art.figures;

/// <summary>
/// Turns a <see cref="Figure"/> into a <see cref="MovingFigure"/>. The engine counts y upwards and angles to the left.
/// </summary>
public sealed class FigureSkeleton
{
    /// <summary>
    /// The bones that the game needs for effects, missiles and companions. Those without a joint stay on the ground.
    /// </summary>
    static readonly (string Name, string? Joint, float X, float Y)[] Anchors =
    [
        ("leg", null, 0f, 0f), ("EF_Leg", null, 0f, 0f), ("Token_E_Ground", null, 0f, 0f),
        ("Token_E_Float", null, 0f, -170f),
        ("Body", "body", 0f, -24f), ("EF_target", "body", 0f, -24f), ("Waist", "hips", 0f, 0f),
    ];

    /// <summary>
    /// Holds for a figure of size 1; Build multiplies it, so a size of 1.5 gives 90.
    /// </summary>
    const float ShadowWidth = 60f;

    readonly ArtLibrary m_art;
    readonly Figure m_figure;
    readonly SkeletonData m_data = new();
    readonly SkinData m_skin = new() { name = "Skin_0" };
    readonly FigurePictures m_pictures;

    FigureSkeleton(ArtLibrary art, Recipe recipe)
    {
        m_art = art;
        m_figure = new Figure(art, recipe);
        m_pictures = new FigurePictures(art, recipe.Colors, recipe.Name);
        m_data.skins.Add(m_skin);
        AddBones();
        foreach (var slot in m_figure.Slots) AddSlot(slot);
        // The ghost must follow the figure's slots and precede the sparks, because FigureMotion
        // hides every slot with a lower index when the fade begins.
        AddGhost();
        AddSparks();
        foreach (var clip in art.Moves.ClipsOf(recipe["job"]!))
            m_data.motions.Add(new FigureMotion(m_data, art.Moves, m_figure, clip).Build());
    }

    public static MovingFigure Build(ArtLibrary art, Recipe recipe)
    {
        var built = new FigureSkeleton(art, recipe);
        return new MovingFigure(recipe.Name, built.m_data, built.m_pictures.Jobs)
        {
            ShadowWidth = ShadowWidth * built.m_figure.Size,
        };
    }

    void AddBones()
    {
        var rest = m_figure.Hold.Rest;
        // Parents must come before their children in Joints, since FindBone searches the bones
        // added so far. Lift and size go to the joint without a parent alone; the others inherit
        // them, and setting them again would apply them twice.
        foreach (var joint in m_art.Moves.Joints)
            m_data.bones.Add(new BoneData
            {
                name = joint.Name,
                parent = joint.Parent == null ? -1 : m_data.FindBone(joint.Parent.Name),
                x = joint.Place.X,
                y = -joint.Place.Y + (joint.Parent == null ? m_figure.Lift : 0f),
                angle = -m_figure.Angle(joint, rest),
                scaleX = joint.Parent == null ? m_figure.Size : 1f,
                scaleY = joint.Parent == null ? m_figure.Size : 1f,
            });
        foreach (var (name, joint, x, y) in Anchors) AddBone(name, joint, x, y);

        var shot = m_art.Moves.Shots[m_figure.Recipe["weapon"]!];
        // Hangs on the hand with the weapon, so the starting point of a missile follows the arm.
        AddBone("shot", m_figure.Hold.WeaponHand, shot.X, shot.Y);
    }

    void AddBone(string name, string? joint, float x, float y) =>
        m_data.bones.Add(
            new BoneData { name = name, parent = joint == null ? -1 : m_data.FindBone(joint), x = x, y = -y });

    void AddSlot(FigureSlot slot)
    {
        int index = m_data.slots.Count;
        m_data.slots.Add(
            new SlotData { name = slot.Name, bone = m_data.FindBone(slot.Joint), attachment = slot.Shown });
        // The picture name is a proposal: if the same parts were added before, FigurePictures
        // returns the earlier name. A slot with several attachments gets one picture name for
        // each, such as "face.blink".
        foreach (var (name, parts) in slot.Attachments)
            m_skin.attachments.Add(new AttachmentData
            {
                slot = index, name = name,
                picture = m_pictures.Add(slot.Attachments.Count == 1 ? slot.Name : $"face.{name}", parts)
            });
    }

    /// <summary>
    /// Adds one picture of the whole figure for fading out, because other parts would be visible through single
    /// transparent ones.
    /// </summary>
    void AddGhost()
    {
        var (clip, half) = m_art.Moves.FirstFade();
        // The pose was made for the hold of its clip, so arms and weapon are first adapted to this
        // figure's own.
        var pose = m_figure.Adapt(half, clip.Hold);
        m_skin.attachments.Add(new AttachmentData
        {
            slot = m_data.slots.Count, name = FigureMotion.Ghost,
            picture = m_pictures.Add(FigureMotion.Ghost, m_figure.Draw(pose, 1f, FigurePictures.Line))
        });
        // Figure.Draw has already put size, lift and the pose's shift into the picture. The bone
        // "leg" stays on the ground unscaled; on the root they would count twice. The slot starts
        // without an attachment and shows nothing until AddFade gives it one.
        m_data.slots.Add(new SlotData { name = FigureMotion.Ghost, bone = m_data.FindBone("leg") });
    }

    void AddSparks()
    {
        int number = 0;
        foreach (var place in m_art.Moves.Sparks.SelectMany(sparks => sparks.Places))
        {
            // Counting starts at 1, as in FigureMotion.AddSparks, which finds the slots by these
            // names. Each spark has its own bone and slot, but they share one picture.
            var name = $"spark{++number}";
            AddBone(name, null, place.X, place.Y);
            m_skin.attachments.Add(new AttachmentData
            {
                slot = m_data.slots.Count, name = "spark",
                picture = m_pictures.Add("spark", "fx.light")
            });
            m_data.slots.Add(new SlotData { name = name, bone = m_data.bones.Count - 1 });
        }
    }
}
