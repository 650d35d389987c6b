using SkiaSharp;

namespace kvo.content.art.figures;

/// <summary>A joint of the figure. Its place is relative to its parent.</summary>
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
