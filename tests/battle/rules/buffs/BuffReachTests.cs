/*
 * Runs two identical battles side by side, one with IsThorough set, and compares their whole state
 * after every step. Do feeds both the same changes at fixed steps: buffs, areas, ailments and a
 * sudden move. A value that is kept too long in the first battle shows up as a difference in that
 * very step. Both must therefore get the same calls in the same order.
 */
using static kvo.battle.BuffParamData;

namespace kvo.battle.tests;

public sealed class BuffReachTests
{
    /// <summary>
    /// Two equal battles: one calculates all values in every step, the other only when something has changed.
    /// </summary>
    [Fact]
    public void Cached_values_equal_those_that_are_calculated_in_every_step()
    {
        var (kept, anew) = (Begin(), Begin());
        anew.Battle.BuffManager.IsThorough = true;
        for (int step = 1; step <= 900; step++)
        {
            Do(kept, step);
            Do(anew, step);
            kept.Steps(1);
            anew.Steps(1);
            // The hashes are compared in each step; the full texts are written only after a
            // mismatch, to name the first difference.
            if (StateWalk.Hash(kept.Battle) != StateWalk.Hash(anew.Battle))
            {
                string? difference = StateWalk.Write(kept.Battle).FindDifference(StateWalk.Write(anew.Battle));
                Assert.Fail($"step {step}, {difference}");
            }
        }
        // The two foes with 600 life must have died and the two with 100,000 survived, which
        // proves that the run included deaths.
        Assert.Equal(2, kept.Battle.EnemyManager.GetBattleObjects().Count);
    }

    static TestField Begin()
    {
        var field = new TestField();
        // Intervals of 7, 8 and 9 keep the units from striking in the same steps throughout.
        for (int i = 0; i < 3; i++)
            field.Unit(field.Point(i + 1, i, 0), TestField.Record(power: 15, attackInterval: 7 + i));
        for (int i = 0; i < 4; i++) field.Foe(i, 0.5f, card => Arm(card, life: i < 2 ? 600 : 100_000));
        return field;
    }

    static void Arm(cEnemyData card, int life)
    {
        (card.life, card.power, card.hitType) = (life, 5, eDamageCalcType.Physical);
        (card.attackRange, card.attackInterval) = (150, 20);
        (card.targetNum, card.targetType) = (1, eEngageType.Ground);
    }

    static void Do(TestField field, int step)
    {
        // These lookups run in every step, not just in those with an event, so at least one unit
        // and one foe must live through the whole run.
        var areas = field.Battle.BuffManager;
        var unit = field.Battle.PlayerManager.GetBattleObjects()[0];
        var foe = field.Battle.EnemyManager.GetBattleObjects()[^1];
        switch (step)
        {
            // The spans overlap on purpose: this buff runs out at about step 120, while the area
            // of step 40, the stun and the poison are active.
            case 20: unit.AddBuff(Buff(eBuffType.PowerRatePlus, 50, 100)); break;
            case 40: areas.AddAreaBuff(Area(eBuffType.AttackSpeedRatePlus, 30, 200, unit)); break;
            case 70: foe.AddBuff(eBuffType.Stun.CreateBuff(null, 60)); break;
            case 90: foe.AddBuff(Buff(eBuffType.PoisonDamage, 9, 300)); break;
            case 130: areas.AddAreaBuff(Area(eBuffType.TargetCountActualPlus, 2, BuffBase.Permanent, null)); break;
            // This value hangs on the unit's life, so it has to follow each loss of life even when
            // no buff comes or goes.
            case 200:
                unit.AddBuff(
                    eBuffType.LifeRatePlus.CreateBuff(new(BuffTiming.Normal, 50, ReferenceType.HPRate, 20), 150, unit));
                break;
            // Far away from everybody, so whatever depends on reach must notice a move that was
            // not walked.
            case 400: foe.SetPosition(new(9, 9)); break;
        }
    }

    static BuffBase Buff(eBuffType type, int value, int steps) => type.CreateBuff(new(BuffTiming.Normal, value), steps);

    /// <summary>
    /// Without a centre the area covers everybody; with one it uses the reach in the centre's own
    /// data.
    /// </summary>
    static BuffArea Area(eBuffType type, int value, int steps, BattleObject? center) => new(
        Buff(type, value, steps), null, center is null
            ? TalentDefine.Range.All : TalentDefine.Range.Multi, center?.Data, center);
}
