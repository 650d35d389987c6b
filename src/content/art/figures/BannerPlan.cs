namespace kvo.content.art.figures;

/// <summary>The figures on a banner, from back to front.</summary>
public sealed record BannerPlan(string Name, IReadOnlyList<BannerFigure> Figures)
{
    /// <summary>Reads the figures, such as "taki 722,562 0.74 joy; arashi 640,352 1.5".</summary>
    public static BannerPlan Read(string name, string text) => new(name,
    [
        .. text.Split(';')
            .Select(figure => figure.Split(' ', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
            .Select(words => new BannerFigure(words[0], PoseFile.Point(words[1]), PoseFile.Number(words[2]),
                words.ElementAtOrDefault(3))),
    ]);
}
