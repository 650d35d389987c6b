namespace kvo.battle.tests.texts;

/// <summary>
/// A fighter among friends and enemies, near and far. As long as nobody attacks, everything that happens is caused by
/// the tested ability.
/// </summary>
sealed class Cast
{
    /// <summary>
    /// Indexes in the list of all fighters: the owner, a friend beside it and one far away, and then the enemies.
    /// </summary>
    public const int Me = 0, Friend = 1, FarFriend = 2, FirstFoe = 3;

    /// <summary>The last enemy flies, and is as far away as the far friend.</summary>
    public const int Foes = 9, Bird = FirstFoe + Foes - 1;

    /// <summary>A place at which the friend could block enemies.</summary>
    public static readonly Vector2 FriendPlace = new(0.4f, 0.6f);

    /// <summary>The steps that pass before values are compared.</summary>
    public const int Begun = 3;

    public const int FoeDefense = 100, FoeLife = 1_000_000;
    const float Far = 30f, Beside = 0.1f;

    const int Lance = 201;

    // The attributes of the friends.
    const int Fire = 1, Water = 2, Dark = 5;

    /// <summary>The skill of the friends, for which they have to wait.</summary>
    const int Skill = 1571;

    readonly TestField m_field = new(figures: SampleGame.Figures);

    /// <param name="owner">Null for a unit like its friends.</param>
    public Cast(PlayerData? owner = null)
    {
        PlayerData[] team = [owner ?? Bystander(Fire), Bystander(Water), Bystander(Dark)];
        foreach (var unit in team) unit.ApplyOrganizationBuff(team);
        Owner = m_field.Unit(m_field.Point(1, 0, 0, edges: 4), team[0]);
        All =
        [
            Owner, m_field.Unit(m_field.Point(2, FriendPlace.X, FriendPlace.Y), team[1]),
            m_field.Unit(m_field.Point(3, -Far, 0), team[2]),
            .. Enumerable.Range(1, Foes - 1).Select(number => Foe(new(number * 0.4f - 0.08f, 0))),
            Foe(new(Far, 0), Fly),
        ];
        foreach (var friend in All[Friend..FirstFoe].Cast<Player>()) friend.SetSkill(Skill);
        m_field.Steps(Begun);
        foreach (var friend in All[..FirstFoe]) friend.LifePoint.SetPercent(10);
    }

    public Player Owner { get; }
    public Character[] All { get; }
    public GameSystem Battle => m_field.Battle;

    public void Step() => m_field.Steps(1);

    /// <summary>Moves this many enemies close enough for the owner to block them.</summary>
    public Cast Meet(int count = 1)
    {
        for (int i = 0; i < count; i++) All[FirstFoe + i].SetPosition(new(Beside, 0));
        return this;
    }

    public static void Fly(cEnemyData card) =>
        (card.moveType, card.receiveType) = (CharacterType.Move.Fly, eEngageType.Fly);

    /// <summary>
    /// Creates a friend with a lance, which has a reach and could block enemies. It can be healed by a large amount.
    /// </summary>
    static PlayerData Bystander(int element) => Loner.Create(
        SampleGame.Tables.UnitCards.First(static card => card.classId == Lance),
        change: card => (card.element, card.life) = (element, card.life * 50));

    /// <summary>Creates an enemy that stays in its place but can be pushed back.</summary>
    public Enemy Foe(Vector2 place, Action<cEnemyData>? change = null, bool isBoss = false)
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
            MoveRoute = [new(place), new(place + Vector2.UnitX)], BossFlag = isBoss,
        })!;
        foe.AddBuff(eBuffType.Bind.CreateBuff(null, BuffBase.Permanent));
        return foe;
    }
}
