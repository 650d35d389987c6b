using System.Text;
using kvo.content.art.figures;

namespace kvo.content.art.assets;

/// <summary>A figure with the path of its template, and the line that asks for it.</summary>
public sealed record FigureAsset(ContentPlace Place, string Path, MovingFigure Figure)
{
    /// <summary>The path at which the template expects the figure's bones and motions.</summary>
    public string SkeletonPath => System.IO.Path.ChangeExtension(Path, ".asset");

    /// <summary>The template's text. Battle figures have a shadow, which the game draws separately.</summary>
    public string Template
    {
        get
        {
            var text = new StringBuilder();
            text.AppendLine($"{System.IO.Path.GetFileNameWithoutExtension(Path)} world 0,0,0")
                .AppendLine("  + SkeletonView")
                .AppendLine($"    m_data = {SkeletonPath}").AppendLine($"    m_motion = {Figure.FirstMotion}");
            if (!Figure.IsLoop) text.AppendLine("    m_isLoop = no");
            if (Figure.ShadowWidth > 0f)
                text.AppendLine($"  0 world 0,0,0 scale {Figure.ShadowWidth / ShadowPictureWidth:0.##}")
                    .AppendLine("    + SpriteView").AppendLine("      m_sprite = shadow")
                    .AppendLine("      m_order = -1");
            return text.ToString();
        }
    }

    const float ShadowPictureWidth = 60f;
}
