/*
 * Turns a recipe, a hold and the moves into the ordered slots of a battle figure. The list is the
 * drawing order, so moving an entry changes what covers what. Optional parts are null at first and
 * dropped at the end. The face is one slot with several attachments, built by the method that also
 * lists the face parts of standing pictures.
 */
namespace kvo.content.art.figures;

/// <summary>Composes a battle figure: the parts of a recipe, from back to front.</summary>
static class FigureSlots
{
    static readonly HashSet<string> SleevedCoats = ["plate", "work", "heavy", "flight"];

    public static IReadOnlyList<FigureSlot> Of(Recipe recipe, Hold hold, Moves moves)
    {
        string coat = recipe["coat"]!, hair = recipe["hairForm"]!, weapon = $"weapon.{recipe["weapon"]}";
        // A glove wins over a sleeve: the coat "plate" gives hand.glove with a glove and
        // hand.sleeve without one. A coat outside the set gives hand.skin.
        string hand = recipe.Has("glove") ? "hand.glove" : SleevedCoats.Contains(coat) ? "hand.sleeve" : "hand.skin";
        string leg = coat switch { "robe" => "leg.shoe", "heavy" => "leg.big", _ => "leg.boot" };
        bool isShield = hold.Name == "shield";

        // The hold decides the weapon's depth: behind the far hand, between body and near hand,
        // or, for a shield, in front of everything. A shield must be held near, or two slots would
        // be named "weapon". The arrow has an attachment but shows none at rest.
        FigureSlot?[] slots =
        [
            recipe["back"] is { } back ? new("back", "back", $"back.{back}") : null,
            new("hairBack", "head", $"hairBack.{hair}"),
            hold.IsNear ? null : new("weapon", "handF", weapon),
            new("handF", "foreF", hand),
            new("armF", "armF", $"arm.{coat}"),
            new("legF", "legF", leg),
            new("legN", "legN", leg),
            new("body", "body", $"body.{coat}", recipe.Has("neck") ? null : "mark"),
            new("skirt", "skirt", $"skirt.{coat}"),
            recipe["neck"] is { } neck ? new("neck", "body", $"neck.{neck}") : null,
            hold.IsNear && !isShield ? new("weapon", "handN", weapon) : null,
            hold.Name == "fans" ? new("weapon2", "handN", weapon) : null,
            hold.Name == "bow" ? new FigureSlot("arrow", "handN", "weapon.arrow") with { Shown = "" } : null,
            new("handN", "foreN", hand),
            new("armN", "armN", $"arm.{coat}"),
            new("head", "head", $"head.{hair}"),
            Face(recipe, moves),
            new("hair", "head", $"hairFront.{hair}", recipe["headwear"] is { } hat ? $"headwear.{hat}" : null),
            isShield ? new("weapon", "handN", weapon) : null,
        ];
        return [.. slots.OfType<FigureSlot>()];
    }

    static FigureSlot Face(Recipe recipe, Moves moves)
    {
        var faces = new Dictionary<string, IReadOnlyList<string>>
        {
            ["face"] = FaceParts(recipe, new Dictionary<string, string>()),
        };
        // Attachments go by name, so a face called "face" in the moves would replace the one at
        // rest.
        foreach (var (name, changed) in moves.Faces) faces[name] = FaceParts(recipe, changed.Values);
        return new FigureSlot("face", "head", "face", faces);
    }

    /// <summary>The parts of the face. Forms that a mood or a movement doesn't change come from the recipe.</summary>
    public static IReadOnlyList<string> FaceParts(Recipe recipe, IReadOnlyDictionary<string, string> changed,
        bool withBrow = true)
    {
        var parts = new List<string> { "blush", $"eyes.{Eyes(recipe["eyes"]!, changed.GetValueOrDefault("eyes"))}" };
        // A changed brow wins over the recipe's; with neither, no part is added. Standing pictures
        // pass false when the mood has a brow, because they draw that one over the hair.
        if (withBrow && (changed.GetValueOrDefault("brow") ?? recipe["brow"]) is { } brow) parts.Add($"brow.{brow}");
        parts.Add($"mouth.{changed.GetValueOrDefault("mouth") ?? recipe["mouth"]}");
        parts.Add("nose");
        return parts;
    }

    /// <summary>The eyes. A figure with plain eyes keeps them plain when they narrow.</summary>
    static string Eyes(string own, string? changed) => changed switch
    {
        null => own,
        "keen" when own.Contains("plain", StringComparison.OrdinalIgnoreCase) => "keenPlain",
        _ => changed,
    };
}
