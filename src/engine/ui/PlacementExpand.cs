namespace kvo.engine.ui;

static class PlacementExpand
{
    /// <summary>Whether the width follows the parent's.</summary>
    public static bool IsStretchedX(this Placement place) => place.AnchorMin.X != place.AnchorMax.X;

    public static bool IsStretchedY(this Placement place) => place.AnchorMin.Y != place.AnchorMax.Y;
}
