namespace kvo.battle;

/// <summary>The ways off the field, and back.</summary>
public abstract partial class Character
{
    public enum LostCause
    {
        None = 0,
        Dead = 1,
        Evacuate = 2,

        /// <summary>A talent made a retreat of his death.</summary>
        EvacuatePseudo = 3,
    }

    protected LostCause m_lostCause;

    /// <summary>He came with invincibility; enemies keep it when they change.</summary>
    protected bool m_isAppInvincible;

    public bool IsBlowOff => throw new NotImplementedException();

    /// <summary>He leaves alive.</summary>
    /// <param name="isPseudo">He would have died.</param>
    public virtual void Evacuate(bool isPseudo) => throw new NotImplementedException();

    /// <summary>He dies, thrown away from a place.</summary>
    public void BlowOff(Vector2 from) => throw new NotImplementedException();

    /// <summary>Gives him life again before he has left.</summary>
    /// <param name="rate">Percent of his life.</param>
    /// <param name="extraMotionId">Below 0 without a motion.</param>
    public void Revive(int rate, int extraMotionId) => throw new NotImplementedException();

    /// <summary>Called once, when he begins to leave.</summary>
    public void AddLostCall(Action<Character> call) => throw new NotImplementedException();
    public void RemoveLostCall(Action<Character> call) => throw new NotImplementedException();

    /// <param name="isAppAnim">He begins with his motion of appearing.</param>
    protected void SetAppData(bool isAppAnim, bool isAppInvincible) => throw new NotImplementedException();
}
