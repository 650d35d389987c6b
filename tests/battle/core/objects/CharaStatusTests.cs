/*
 * Checks the ailment flags of a fighter and the counters that weigh stuns and knock-backs. Flags
 * are set anew for each step: PreUpdate finds out which ones begin and end, and Update completes
 * the step.
 */
using Type = kvo.battle.CharacterStatus.Type;

namespace kvo.battle.tests.core;

public sealed class CharaStatusTests
{
    readonly CharaStatus m_status = new();

    void Step(Type valid = Type.None, Type invalid = Type.None)
    {
        m_status.SetValid(valid);
        m_status.SetInvalid(invalid);
        m_status.PreUpdate();
        m_status.Update();
    }

    [Fact]
    public void An_ailment_lasts_only_while_it_is_set_in_each_step()
    {
        Step(Type.Poison | Type.Stun);
        Assert.True(
            m_status.IsValid(Type.Poison) && m_status.IsSkillBan && m_status.IsStunDisable && !m_status.IsPause);

        m_status.SetValid(Type.Stun | Type.Bind);
        m_status.PreUpdate();
        // Stun is set in both steps and so neither begins nor ends; Poison was not set again, and
        // Bind is new.
        Assert.Equal((Type.Poison, Type.Bind), (m_status.EndFlags, m_status.BeginFlags));
        m_status.Update();
        Step();
        Assert.False(m_status.IsStun || m_status.IsMoveBan);
    }

    [Fact]
    public void An_immune_fighter_does_not_get_the_ailment()
    {
        Step(Type.Stun | Type.Covert, invalid: Type.Stun);
        Assert.True(m_status.IsInvalid(Type.Stun) && m_status.IsValid(Type.Covert) && !m_status.IsStun);
        // Immunity also lasts only for the step in which it is set, so the same stun works now.
        Step(Type.Stun);
        Assert.True(m_status.IsStun);
    }

    [Fact]
    public void Weak_stuns_add_up_until_they_work_and_strong_ones_work_at_once()
    {
        m_status.Resistance.Set(CharacterStatusResistance.Type.Stun, 25);
        Assert.False(m_status.AddStun(60));
        Assert.False(m_status.AddStun(60));
        Assert.True(m_status.AddStun(60));
        // This clears what the weak stuns have added up to, so the 100 that follows works by
        // itself.
        m_status.ResetStun();
        Assert.True(m_status.AddStun(100));
    }

    [Fact]
    public void After_twenty_times_each_knock_back_is_weaker_than_the_last()
    {
        int[] strengths = [.. Enumerable.Range(1, 71).Select(_ => m_status.AddKnockBack())];
        // Index 19 is the 20th call, the last at full strength. From 98 at the 21st to 2 at the
        // 69th fits a loss of 2 for each call, which reaches 0 at the 70th.
        Assert.Equal((100, 98, 2, 0), (strengths[19], strengths[20], strengths[68], strengths[69]));
    }
}
