namespace kvo.battle.tests;

public sealed class BuffReachTests
{
    /// <summary>Two equal fights: one works out all values in every step, the other only when something has changed.</summary>
    [Fact]
    public void Values_that_are_kept_are_those_that_would_be_worked_out()
    {
        var (kept, anew) = (Begin(), Begin());
        anew.Battle.BuffManager.IsThorough = true;
        for (int step = 1; step <= 900; step++)
        {
            Do(kept, step);
            Do(anew, step);
            kept.Steps(1);
            anew.Steps(1);
            if (StateWalk.Hash(kept.Battle) != StateWalk.Hash(anew.Battle))
                Assert.Fail($"step {step}, {StateWalk.Write(kept.Battle).FindDifference(StateWalk.Write(anew.Battle))}");
        }
        Assert.Equal(2, kept.Battle.EnemyManager.GetBattleObjects().Count);
    }

    static TestField Begin()
    {
        var field = new TestField();
        for (int i = 0; i < 3; i++) field.Unit(field.Point(i + 1, i, 0), TestField.Record(power: 15, attackInterval: 7 + i));
        for (int i = 0; i < 4; i++) field.Foe(i, 0.5f, card => (card.life, card.power, card.attackRange, card.attackInterval, card.targetNum, card.targetType, card.hitType) =
            (i < 2 ? 600 : 100_000, 5, 150, 20, 1, eEngageType.Ground, eDamageCalcType.Physical));
        return field;
    }

    static void Do(TestField field, int step)
    {
        var (battle, unit, foes) = (field.Battle, field.Battle.PlayerManager.GetBattleObjects()[0], field.Battle.EnemyManager.GetBattleObjects());
        switch (step)
        {
            case 20: unit.AddBuff(Buff(eBuffType.PowerRatePlus, 50, 100)); break;
            case 40: battle.BuffManager.AddAreaBuff(new(Buff(eBuffType.AttackSpeedRatePlus, 30, 200), null, TalentDefine.Range.Multi, unit.Data, unit)); break;
            case 70: foes[^1].AddBuff(eBuffType.Stun.CreateBuff(null, 60)); break;
            case 90: foes[^1].AddBuff(Buff(eBuffType.PoisonDamage, 9, 300)); break;
            case 130: battle.BuffManager.AddAreaBuff(new(Buff(eBuffType.TargetCountActualPlus, 2, -1), null, TalentDefine.Range.All, null, null)); break;
            case 200: unit.AddBuff(eBuffType.LifeRatePlus.CreateBuff(new(BuffParamData.BuffTiming.Normal, 50, BuffParamData.ReferenceType.HPRate, 20), 150, unit)); break;
            case 400: foes[^1].SetPosition(new(9, 9)); break;
        }
    }

    static BuffBase Buff(eBuffType type, int value, int steps) => type.CreateBuff(new(BuffParamData.BuffTiming.Normal, value), steps);
}
