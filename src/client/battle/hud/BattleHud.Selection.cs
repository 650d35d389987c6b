namespace kvo.client.battle;

/// <summary>Whom the player has chosen on the field, and what he can do with him.</summary>
public sealed partial class BattleHud
{
    /// <summary>While the player looks at a unit or drags one, time is slow.</summary>
    public bool IsTimeSlow => false;

    /// <summary>A unit hangs on the finger.</summary>
    public bool IsGrasping => false;

    /// <summary>One tap on a unit.</summary>
    public void SelectPlayer(Player player) { }

    /// <summary>Two taps on a unit whose skill is ready.</summary>
    public void ExecutePlayerSkill(Player player) { }

    /// <summary>A unit that may move was held: it hangs on the finger until it is let go.</summary>
    public void GraspPlayer(Player player) { }

    /// <summary>A tap on a circle: a chosen unit goes there, if it can.</summary>
    public void SelectSummonPoint(SummonPoint point) { }

    public void SelectEnemy(Enemy enemy) { }

    /// <summary>Nobody is chosen any more.</summary>
    public void CancelSelectPlayer() { }

    public void CancelSelectEnemy() { }
}
