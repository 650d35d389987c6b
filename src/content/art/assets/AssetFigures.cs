using System.Globalization;
using System.Text;
using kvo.content.art.figures;
using kvo.content.tables;
using kvo.content.tables.sheets;

namespace kvo.content.art.assets;

/// <summary>A figure under the path of the template that the game looks up.</summary>
public sealed record FigureAsset(string Path, MovingFigure Figure)
{
    /// <summary>Where the template expects the figure's bones and motions.</summary>
    public string SkeletonPath => System.IO.Path.ChangeExtension(Path, ".asset");

    /// <summary>The template's text. Battle figures bring the shadow that the game parts from them.</summary>
    public string Template
    {
        get
        {
            var text = new StringBuilder();
            text.AppendLine($"{System.IO.Path.GetFileNameWithoutExtension(Path)} world 0,0,0").AppendLine("  + SkeletonView")
                .AppendLine($"    m_data = {SkeletonPath}").AppendLine($"    m_motion = {Figure.FirstMotion}");
            if (!Figure.IsLoop) text.AppendLine("    m_isLoop = no");
            if (Figure.ShadowWidth > 0f)
                text.AppendLine(CultureInfo.InvariantCulture, $"  0 world 0,0,0 scale {Figure.ShadowWidth / ShadowPictureWidth:0.##}")
                    .AppendLine("    + SpriteView").AppendLine("      m_sprite = shadow").AppendLine("      m_order = -1");
            return text.ToString();
        }
    }

    const float ShadowPictureWidth = 60f;
}

/// <summary>All that moves by its own motions and is looked up by its path, from "figures.txt" and the tables.</summary>
public static class AssetFigures
{
    /// <param name="folder">Holds "look" and the tables.</param>
    public static IReadOnlyList<FigureAsset> List(string folder, ArtLibrary art, SheetBook book, TableErrors errors)
    {
        var file = AssetFile.Read(folder, "look/figures.txt", errors);
        var figures = new List<FigureAsset>();
        foreach (var asset in new AssetNames(file, book, errors).All())
        {
            if (MovingFigures.Find(art, asset.Drawing) is { } figure) figures.Add(new FigureAsset(asset.Path, figure));
            else errors.Add(file.Name, asset.Line, $"nothing moves as \"{asset.Drawing}\" for {asset.Path}");
        }
        return figures;
    }
}
