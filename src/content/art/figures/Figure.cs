using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>
/// A battle figure that consists of parts on joints. It can be drawn in any pose; <see cref="FigureSkeleton"/> makes
/// it move.
/// </summary>
public sealed class Figure
{
    static readonly string[] ArmValues = ["armF", "foreF", "armN", "foreN", "w", "w2"];

    readonly ArtLibrary m_art;

    public Figure(ArtLibrary art, Recipe recipe)
    {
        m_art = art;
        Recipe = recipe;
        Hold = art.Moves.Holds[recipe["hold"]!];
        Slots = FigureSlots.Of(recipe, Hold, art.Moves);
        Size = recipe.Number("size", 1f);
        Lift = recipe.Number("fly", 0f);
    }

    public Recipe Recipe { get; }
    public Hold Hold { get; }
    public IReadOnlyList<FigureSlot> Slots { get; }
    public float Size { get; }

    /// <summary>How high a flying figure is above its shadow.</summary>
    public float Lift { get; }

    /// <summary>
    /// Adapts a pose to a figure that holds another weapon: arms and weapon move as far from their own rest. The arm
    /// with the weapon follows the one with the weapon, whichever hand that is.
    /// </summary>
    public FigurePose Adapt(FigurePose pose, Hold of)
    {
        if (of == Hold) return pose with { Values = Merged(Hold.Rest.Values, pose.Values) };

        var values = new Dictionary<string, float>(Hold.Rest.Values);
        foreach (var (name, value) in pose.Values)
        {
            if (!ArmValues.Contains(name)) values[name] = value;
            else
            {
                var own = of.IsNear == Hold.IsNear ? name : OtherArm(name);
                values[own] = Hold.Rest[own] + value - of.Rest[name];
            }
        }
        if (!pose.Values.ContainsKey("w2")) values.Remove("w2");
        return pose with { Values = values };
    }

    /// <summary>
    /// The poses of a clip for this figure. Unless the clip says otherwise, it begins and ends at rest, and a loop
    /// ends as it begins.
    /// </summary>
    public IReadOnlyList<ClipKey> Poses(Clip clip)
    {
        var keys = clip.Keys.ToList();
        if (keys[0].Frame > 0) keys.Insert(0, new ClipKey(0, clip.Hold.Rest, false));
        if (keys[^1].Frame < clip.Length)
            keys.Add((clip.IsLoop ? keys[0] : new ClipKey(0, clip.Hold.Rest, false)) with { Frame = clip.Length });
        return [.. keys.Select(key => key with { Pose = Adapt(key.Pose, clip.Hold) })];
    }

    /// <summary>
    /// The angle of a joint relative to its parent. Weapons have an angle on the screen, from which that of the hand
    /// is subtracted.
    /// </summary>
    public float Angle(Joint joint, FigurePose pose)
    {
        if (joint.Name is not ("handF" or "handN")) return pose[joint.Name];

        bool isMain = joint.Name == Hold.WeaponHand;
        if (pose.Find(isMain ? "w" : "w2") is { } onScreen)
            return onScreen - joint.Parents.Sum(parent => pose[parent.Name]);
        return Hold.Rest.Find("w2") != null && !isMain ? Angle(joint, Hold.Rest) : 0f;
    }

    /// <summary>The matrix from a joint to the ground point between the feet.</summary>
    public SKMatrix Place(Joint joint, FigurePose pose)
    {
        var place = SKMatrix.CreateTranslation(joint.Place.X, joint.Place.Y)
            .PreConcat(SKMatrix.CreateRotationDegrees(Angle(joint, pose)));
        if (joint.Parent != null) return Place(joint.Parent, pose).PreConcat(place);

        float lift = pose.IsLanded ? 0f : Lift;
        return SKMatrix.CreateTranslation(pose["x"], pose["y"] - lift)
            .PreConcat(place).PreConcat(SKMatrix.CreateScale(pose["wide"] * Size, pose["grow"] * Size));
    }

    /// <summary>Draws the figure in a pose, its ground point at 0, 0.</summary>
    /// <param name="line">How many pixels wide the outline is.</param>
    public IEnumerable<Layer> Draw(FigurePose pose, float scale, float line, Func<FigureSlot, bool>? shows = null)
    {
        var zoom = SKMatrix.CreateScale(scale, scale);
        foreach (var slot in Slots.Where(slot => shows?.Invoke(slot) ?? true))
        {
            var place = zoom.PreConcat(Place(m_art.Moves.Joint(slot.Joint), pose));
            var shown = slot.Name switch
            {
                "face" => pose.Face ?? slot.Shown,
                "arrow" when pose.HasArrow => slot.Name,
                _ => slot.Shown,
            };
            foreach (var part in slot.Attachments.GetValueOrDefault(shown, []))
                yield return new Layer(m_art[part], place, Recipe.Colors, line / (3f * scale));
        }
    }

    static string OtherArm(string name) => name switch
    {
        "armF" => "armN",
        "armN" => "armF",
        "foreF" => "foreN",
        "foreN" => "foreF",
        _ => name,
    };

    static Dictionary<string, float> Merged(
        IReadOnlyDictionary<string, float> rest, IReadOnlyDictionary<string, float> own)
    {
        var values = new Dictionary<string, float>(rest);
        foreach (var (name, value) in own) values[name] = value;
        return values;
    }
}
