using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A bone of the figure; its place is seen from its parent.</summary>
public sealed record Joint(string Name, Joint? Parent, SKPoint Place)
{
    public IEnumerable<Joint> Parents
    {
        get
        {
            for (var joint = Parent; joint != null; joint = joint.Parent) yield return joint;
        }
    }
}
