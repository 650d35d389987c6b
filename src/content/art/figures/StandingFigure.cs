/*
 * Composes a standing unit while it is constructed, as a list of drawn parts from back to front.
 * The rules give joints and angles, the recipe chooses the parts, and the mood can change face,
 * brow and free arm. Each part's matrix is chained from the ground over the hips to its limb, and
 * Add turns it into a layer. The current layer is shared state that advances between steps, so the
 * order of calls decides both what covers what and to which layer a part belongs.
 */
using kvo.content.art.pictures;
using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A unit in a large picture, composed from its recipe. Its ground point is 0, 0; it is 640 high.</summary>
public sealed class StandingFigure
{
    /// <summary>
    /// The width of lines in pixels. Parts of the battle figure have lines of 3 pixels and are enlarged.
    /// </summary>
    const float Line = 4f;
    /// <summary>
    /// Applies when the line for the arm gives no scale of its own.
    /// </summary>
    const float WeaponScale = 2.2f;
    const float BackScale = 2.3f;
    const float WeaponBelowWrist = 12f;
    static readonly SKPoint BackPlace = new(40f, -296f);

    readonly ArtLibrary m_art;
    readonly Recipe m_recipe;
    readonly StandingRules m_rules;
    readonly PoseLine m_coat;
    readonly PoseLine m_arm;
    readonly List<(StandingLayer Layer, Layer Drawn)> m_layers = [];

    /// <summary>The layer to which parts of the body are added at the moment.</summary>
    StandingLayer m_layer = StandingLayer.Body;

    public StandingFigure(ArtLibrary art, Recipe recipe, string mood = "calm")
    {
        m_art = art;
        m_recipe = recipe;
        m_rules = art.Poses.Standing;
        // Coat reads the recipe, and both lines come from the rules, so those fields have to be
        // set before. PutTogether needs all of them and comes last.
        m_coat = m_rules.Coat(Coat);
        m_arm = m_rules.Arm(recipe["weapon"]!, recipe["hold"]!);
        PutTogether(m_rules.Mood(mood));
    }

    /// <summary>The layers from back to front.</summary>
    public IReadOnlyList<(StandingLayer Layer, Layer Drawn)> Layers => m_layers;

    string Coat => m_recipe["coat"]!;
    bool Flies => m_recipe.Has("fly");
    PoseLine Legs => Flies ? m_rules.Fly : m_coat;
    SKMatrix Ground => SKMatrix.CreateTranslation(0f, Flies ? m_rules.Fly.Number("y") : 0f);

    /// <summary>The place of everything but the legs, which leans around the hips.</summary>
    SKMatrix Upper
    {
        get
        {
            // Rotates around the hips instead of the ground point, so that the upper body stays
            // joined to the legs, which use Ground alone.
            var hips = m_rules.Joints.Point("lean");
            return Ground.PreConcat(SKMatrix.CreateRotationDegrees(m_coat.Number("lean"), hips.X, hips.Y));
        }
    }

    void PutTogether(PoseLine mood)
    {
        AddBack();
        Add(m_layer, Head, Scale("headScale"), $"hairBack.{m_recipe["hairForm"]}");
        // Any value of "overArm" puts the weapon in front of the far arm; without one the arm
        // covers the weapon.
        bool armIsFirst = m_arm["overArm"] != null;
        if (armIsFirst) AddFarArm();
        AddWeapon(FarWrist, "w");
        if (!armIsFirst) AddFarArm();
        AddOwn(Upper, $"stand.under.{Coat}");
        AddLeg("legF");
        AddLeg("legN");
        AddOwn(Upper, $"stand.body.{Coat}");
        m_layer = StandingLayer.Arm;
        AddNearArm(mood);
        m_layer = StandingLayer.Chest;
        AddOwn(Upper, $"stand.over.{Coat}");
        if (m_recipe["neck"] is { } neck) AddOwn(Upper, $"stand.neck.{neck}");
        AddMark();
        AddHead(mood);
    }

    void AddBack()
    {
        if (m_recipe["back"] is not { } back) return;

        // A back drawn for standing pictures already has its place and size. Otherwise the battle
        // figure's part is enlarged and moved to BackPlace.
        if (m_art.Find($"stand.back.{back}") != null) AddOwn(Upper, $"stand.back.{back}");
        else Add(m_layer, At(Upper, BackPlace, 0f), BackScale, $"back.{back}");
    }

    void AddHead(PoseLine mood)
    {
        float scale = Scale("headScale");
        var hair = m_recipe["hairForm"];
        Add(m_layer, Head, scale, $"head.{hair}");
        // The mood's brow replaces the recipe's and is added after the front hair, so that the
        // fringe doesn't hide it. Without one, the recipe's brow stays among the face parts, under
        // the hair.
        foreach (var part in FigureSlots.FaceParts(m_recipe, mood.Values, withBrow: mood["brow"] == null))
            Add(StandingLayer.Face, Head, scale, part);
        Add(StandingLayer.Hair, Head, scale, $"hairFront.{hair}");
        if (mood["brow"] is { } brow) Add(StandingLayer.Brow, Head, scale, $"brow.{brow}");
        if (m_recipe["headwear"] is { } hat) Add(StandingLayer.Hat, Head, scale, $"headwear.{hat}");
    }

    SKMatrix Head => At(Upper, m_rules.Joints.Point("head"), m_coat.Number("head"));

    void AddMark()
    {
        // A scarf covers the coat's mark, so the mark moves onto the scarf, at its plain size.
        var place = m_recipe["neck"] == "scarf" ? m_rules.Scarf.Point("mark") : m_coat.Point("mark");
        float scale = m_recipe["neck"] == "scarf" ? 1f : m_coat.Number("markScale", 1f);
        Add(m_layer, At(Upper, place, 0f), scale, "stand.mark", lineRate: 1f);
    }

    void AddFarArm() => AddArm("armF", m_arm.Point("far"), "fist", 0f);

    /// <summary>Adds the free arm, with the angle of the mood or the coat, unless it holds a second weapon.</summary>
    void AddNearArm(PoseLine mood)
    {
        if (m_arm["near"] == null)
        {
            // Angles, hand and turn come from one line together. A mood that sets "near" must
            // therefore name a hand too, since the coat's isn't used then.
            var stance = mood["near"] == null ? m_coat : mood;
            AddArm("armN", stance.Point("near"), stance.Text("hand"), stance.Number("turn"));
            return;
        }
        // The second weapon comes before the arm, so that the fist closes over it.
        AddWeapon(Wrist(Elbow("armN", m_arm.Point("near"))), "w2");
        AddArm("armN", m_arm.Point("near"), "fist", 0f);
    }

    SKMatrix FarWrist => Wrist(Elbow("armF", m_arm.Point("far")));

    /// <summary>
    /// The second angle is relative to the upper arm: 20 and -50 leave the forearm at -30, before
    /// the lean of the body is added.
    /// </summary>
    SKMatrix Elbow(string joint, SKPoint angles) =>
        At(At(Upper, m_rules.Joints.Point(joint), angles.X), new SKPoint(0f, m_rules.Joints.Number("upper")), angles.Y);

    SKMatrix Wrist(SKMatrix elbow) => At(elbow, new SKPoint(0f, m_rules.Joints.Number("fore")), 0f);

    void AddArm(string joint, SKPoint angles, string hand, float turn)
    {
        var elbow = Elbow(joint, angles);
        // Wide sleeves hang down, whatever direction the arm has.
        var sleeve = angles.X + angles.Y < 0f ? elbow.PreConcat(SKMatrix.CreateScale(-1f, 1f)) : elbow;
        // The sleeve is mirrored across the forearm when the sum of both angles is negative, as
        // with 20 and -50. The hand uses the plain elbow and isn't mirrored. It lies between the
        // inner and the outer sleeve, and the upper arm covers the elbow.
        AddOwn(sleeve, $"stand.inner.{Coat}");
        AddOwn(At(Wrist(elbow), SKPoint.Empty, turn), $"stand.hand.{hand}");
        AddOwn(sleeve, $"stand.fore.{Coat}");
        AddOwn(At(Upper, m_rules.Joints.Point(joint), angles.X), $"stand.arm.{Coat}");
    }

    /// <summary>Adds the weapon. Its angle is relative to the screen, not to the arm.</summary>
    void AddWeapon(SKMatrix wrist, string angle)
    {
        // Only the position is taken from the matrix, so neither the arm nor the lean turns the
        // weapon. "at" replaces the wrist by a place relative to the upper body.
        var place = m_arm["at"] == null ? wrist.MapPoint(0f, WeaponBelowWrist) : Upper.MapPoint(m_arm.Point("at"));
        var turned = SKMatrix.CreateTranslation(place.X, place.Y)
            .PreConcat(SKMatrix.CreateRotationDegrees(m_arm.Number(angle)));
        Add(m_layer, turned, m_arm.Number("scale", WeaponScale), $"weapon.{m_recipe["weapon"]}");
    }

    void AddLeg(string joint)
    {
        var angles = Legs.Point(joint);
        var thigh = At(Ground, m_rules.Joints.Point(joint), angles.X);
        // The lower leg hangs from the end of the thigh and adds its angle to it. It is drawn
        // first, so that the thigh covers the knee.
        AddOwn(At(thigh, new SKPoint(0f, m_rules.Joints.Number("thigh")), angles.Y), $"stand.foot.{Legs.Text("foot")}");
        AddOwn(thigh, "stand.thigh");
    }

    /// <summary>Adds a part that was drawn for standing pictures, if there is one.</summary>
    void AddOwn(SKMatrix place, string part)
    {
        if (m_art.Find(part) != null) Add(m_layer, place, 1f, part, lineRate: 1f);
    }

    void Add(StandingLayer layer, SKMatrix place, float scale, string part, float? lineRate = null)
    {
        var drawn = m_recipe.Has("glove") ? m_art.Find($"{part}.glove") : null;
        // The glove form comes first, then the standing form, then the battle figure's part.
        drawn ??= m_art.Find($"{part}.stand") ?? m_art[part];
        // Scaling comes last in the chain, so the part grows around its own origin and its joint
        // stays in place.
        place = place.PreConcat(SKMatrix.CreateScale(scale, scale));
        // The rate cancels the enlargement: at scale 2.2 it is 4 / 6.6, about 0.61, and lines of 3
        // pixels become 3 * 2.2 * 0.61, about 4.
        m_layers.Add(
            (layer, new Layer(drawn, place, m_recipe.Colors, lineRate ?? Line / (3f * scale), ShowsDetails: true)));
    }

    float Scale(string field) => m_rules.Joints.Number(field);

    /// <summary>
    /// Moves first and turns then, so the rotation is around the new joint, and whatever hangs from
    /// it turns along.
    /// </summary>
    static SKMatrix At(SKMatrix parent, SKPoint place, float angle) =>
        parent.PreConcat(SKMatrix.CreateTranslation(place.X, place.Y)).PreConcat(SKMatrix.CreateRotationDegrees(angle));
}
