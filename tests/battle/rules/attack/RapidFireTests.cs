/*
 * Checks in which steps the extra shots of a rapid fire land. Shooter is a minimal fighter that
 * turns its blow into three shots when the attack starts; the test plays its motion by hand,
 * settles the damage after each step and notes where the foe's loss grew. The shooter isn't added
 * to the field, so nothing else moves it.
 */
namespace kvo.battle.tests;

public sealed class RapidFireTests
{
    /// <summary>A fighter whose single blow becomes three shots.</summary>
    sealed class Shooter : BattleObject
    {
        readonly int m_interval;

        public Shooter(GameSystem battle, int interval) : base(battle)
        {
            // Stored for StartAttack, which passes it on once the motion has begun.
            m_interval = interval;
            Setup(new(new EnemyData(battle.Setup.Tables, new cEnemyData { power = 1 }, 100)));
            Power = 1;
            var attack = new AttackData(this, null);
            attack.SetAttackerGroup(eBattleObjectType.Player);
            attack.SetTargetType(eEngageType.Ground);
            // With this type, defence can't swallow the power of 1, so each shot shows as a loss.
            attack.SetHitType(eDamageCalcType.Ignore);
            attack.SetTargetNum(1);
            SetupAttackData(attack, [new cMotionData { motionName = "attack" }]);
        }

        public override eBattleObjectType ObjectType => eBattleObjectType.Player;

        public void Begin() => ChangeAnimation("attack", InGameObjectData.LoopType.None);
        public void Step() => UpdateMotion();

        protected override void StartAttack() => (ShotCount, ShotInterval) = (3, m_interval);
        protected override void EndAttack() { }
    }

    /// <summary>The blow lands in the first step of the motion.</summary>
    [Theory, InlineData(0, "1 2 4"), InlineData(2, "1 4 8")]
    public void Rapid_fire_adds_shots_after_the_first_hit(int interval, string expected)
    {
        var field = new TestField();
        var foe = field.Foe();
        field.Steps(1);
        var shooter = new Shooter(field.Battle, interval);
        shooter.AttackData.LockOnTarget([foe], isBlockerOnly: false);
        shooter.Begin();

        var steps = new List<int>();
        for (int step = 1; step <= 20; step++)
        {
            int before = foe.Loss();
            shooter.Step();
            // Damage is only queued by the motion; settling it here makes it count in the same
            // step.
            field.Battle.DamageCalcManager.Action();
            if (foe.Loss() > before) steps.Add(step);
        }
        Assert.Equal(expected, string.Join(' ', steps));
    }
}
