namespace kvo.battle;

/// <summary>A point of a way across the field, in battle units.</summary>
/// <param name="Tag">Conditions of talents ask for it.</param>
/// <param name="Warp">From 1 on: whoever has waited here is out of sight for so
/// many steps and comes out at the next point.</param>
/// <param name="Wait">Steps before he goes on.</param>
/// <param name="SpeedScale">Percent from here on; 0 or less keeps what was.</param>
public sealed record cMapPointData1(Vector2 Pos, string Tag = "", int Warp = 0, int Wait = 0, int SpeedScale = 0)
{
    public bool IsWarp => Warp > 0;

    /// <summary>Steps that somebody spends here, out of sight or not.</summary>
    public int WaitCount => Wait + Math.Max(0, Warp - 1);
}
