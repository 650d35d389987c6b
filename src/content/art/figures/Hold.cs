namespace kvo.content.art.figures;

/// <summary>A way to hold a weapon, with the pose that belongs to it.</summary>
/// <param name="IsNear">Whether the near hand holds the weapon.</param>
public sealed record Hold(string Name, bool IsNear, FigurePose Rest)
{
    public string WeaponHand => IsNear ? "handN" : "handF";
}
