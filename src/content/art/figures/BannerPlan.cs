namespace kvo.content.art.figures;

/// <summary>The figures on a banner, from back to front.</summary>
public sealed record BannerPlan(ContentPlace Place, IReadOnlyList<BannerFigure> Figures)
{
    /// <summary>Reads the figures, such as "taki 722,562 0.74 joy; arashi 640,352 1.5".</summary>
    public static BannerPlan Read(ContentPlace place, string text) => new(place,
    [
        .. text.Split(';')
            .Select(figure => figure.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            .Select(words => new BannerFigure(words[0], Measures.Point(words[1]), Measures.Number(words[2]),
                words.ElementAtOrDefault(3))),
    ]);

    /// <summary>Reports figures and moods that nobody draws.</summary>
    public IEnumerable<string> Unknown(ArtLibrary art)
    {
        foreach (var figure in Figures)
            if (art.FindDesign(figure.Name) == null)
                yield return $"\"{figure.Name}\" is neither a unit nor an enemy";
            else if (figure.Mood != null && art.Poses.Standing.FindMood(figure.Mood) == null)
                yield return $"\"{figure.Mood}\" is no mood";
    }
}
