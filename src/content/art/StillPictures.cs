using System.Globalization;
using kvo.content.art.pictures;

namespace kvo.content.art;

/// <summary>
/// Figures that don't move: "face.haru.124" (a square of that size), "face.round.haru.124" (a disc), "small.haru" (as
/// on the battle field), "cutin.haru" (head and shoulders), "figure.haru.joy" (a large picture in a mood).
/// </summary>
public static class StillPictures
{
    const string Round = "round.";
    const float BattleScale = 0.62f;
    const float BattleLine = 2.4f;

    /// <summary>Finds the sketch of a picture of this family, or none if the name means something else.</summary>
    public static Sketch? Find(ArtLibrary art, string name)
    {
        int dot = name.IndexOf('.');
        if (dot < 0) return null;

        var (family, figure) = (name[..dot], name[(dot + 1)..]);
        return family switch
        {
            "face" => Face(art, figure),
            "small" => art.FindDesign(figure) is { } design
                ? Sketch.Around([.. design.Draw(art, BattleScale, BattleLine)]) : null,
            "cutin" => art.FindDesign(figure)?.CutIn(art),
            "figure" => Large(art, figure),
            _ => null,
        };
    }

    static Sketch? Face(ArtLibrary art, string name)
    {
        int dot = name.LastIndexOf('.');
        if (dot < 0 || !int.TryParse(name.AsSpan(dot + 1), NumberStyles.None, null, out int size)
            || size == 0)
            return null;

        bool isRound = name.StartsWith(Round, StringComparison.Ordinal);
        return art.FindDesign(isRound ? name[Round.Length..dot] : name[..dot]) is { } design
            ? design.Face(art, size) with { Corner = isRound ? size / 2f : 0f } : null;
    }

    static Sketch? Large(ArtLibrary art, string name)
    {
        if (art.FindDesign(name) is { } design) return Sketch.Around([.. design.DrawLarge(art)]);

        int dot = Math.Max(0, name.LastIndexOf('.'));
        return art.FindDesign(name[..dot]) is Recipe unit
            && art.Poses.Standing.FindMood(name[(dot + 1)..]) is { } mood
            ? Sketch.Around([.. unit.DrawLarge(art, mood.Name)]) : null;
    }
}
