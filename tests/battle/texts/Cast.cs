namespace kvo.battle.tests.texts;

/// <summary>
/// Somebody among friends and enemies, near and far. They leave each other alone: what happens to them is what is tried.
/// </summary>
sealed class Cast
{
    /// <summary>Places in the list of all: the owner, a friend beside him and one far away, then his enemies.</summary>
    public const int Me = 0, Friend = 1, FarFriend = 2, FirstFoe = 3;

    /// <summary>The last one stands as far away as the far friend.</summary>
    public const int Foes = 9;

    /// <summary>Of the friends, who have to wait for it.</summary>
    const int Skill = 1571;

    public const int FoeDefense = 100, FoeLife = 1_000_000;
    const float Far = 30f;

    readonly TestField m_field = new(figures: SampleGame.Figures);

    /// <param name="owner">Null for somebody without a story of his own.</param>
    public Cast(PlayerData? owner = null, Action<cEnemyData>? changeFoes = null)
    {
        Owner = m_field.Unit(m_field.Point(1, 0, 0), owner ?? Bystander());
        All = [Owner, m_field.Unit(m_field.Point(2, 0.4f, 0.3f), Bystander()),
            m_field.Unit(m_field.Point(3, -Far, 0), Bystander()),
            .. Enumerable.Range(1, Foes).Select(number => Foe(number < Foes ? number * 0.4f - 0.08f : Far, changeFoes))];
        Owner.AttackData.SetSelectAttackTargetFunction(static _ => false);
        m_field.Steps(3);
        foreach (var friend in All[..FirstFoe]) friend.LifePoint.SetPercent(10);
        foreach (var friend in All[Friend..FirstFoe].Cast<Player>()) friend.SetSkill(Skill);
    }

    public Player Owner { get; }
    public Character[] All { get; }
    public GameSystem Battle => m_field.Battle;

    public void Step() => m_field.Steps(1);

    /// <summary>From now on he fights, and somebody is near enough for him to hold up.</summary>
    public void LetFight()
    {
        Owner.AttackData.SetSelectAttackTargetFunction(null);
        All[FirstFoe].SetPosition(new(0.1f, 0));
    }

    static PlayerData Bystander() => TestField.Record(life: 100_000, attackRange: -1, blockNum: 0);

    /// <summary>He is bound to his place, but could be pushed back.</summary>
    Enemy Foe(float x, Action<cEnemyData>? change)
    {
        const int Moku = 40001;
        var card = new cEnemyData
        {
            id = 1, resource = Moku, life = FoeLife, power = 1000, defense = FoeDefense, magicDefense = FoeDefense,
            moveSpeed = 1000, attackInterval = 1000, drawSize = 100, receiveType = eEngageType.Ground,
            moveType = CharacterType.Move.Ground,
        };
        change?.Invoke(card);
        var foe = Battle.EnemyManager.AddBattleObject(new(new EnemyData(SampleGame.Tables, card, 100))
        {
            MoveRoute = [new(new(x, 0)), new(new(x + 1, 0))],
        })!;
        foe.AddBuff(eBuffType.Bind.CreateBuff(null, BuffBase.Permanent));
        return foe;
    }
}
