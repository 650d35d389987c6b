namespace kvo.battle;

/// <summary>A point of a way across the field, in battle units.</summary>
/// <param name="Tag">A name for conditions of talents.</param>
/// <param name="Warp">From 1 on: after waiting here, somebody disappears for this many steps and appears again at the
/// next point.</param>
/// <param name="Wait">The steps before somebody goes on.</param>
/// <param name="SpeedScale">The speed from here on, in percent; 0 or less to keep the present one.</param>
public sealed record cMapPointData1(Vector2 Pos, string Tag = "", int Warp = 0, int Wait = 0, int SpeedScale = 0)
{
    public bool IsWarp => Warp > 0;

    /// <summary>How many steps somebody spends here, visible or not.</summary>
    public int WaitCount => Wait + Math.Max(0, Warp - 1);
}
