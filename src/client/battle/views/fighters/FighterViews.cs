namespace kvo.client.battle;

/// <summary>All fighters on the field, including those that are leaving and bosses that have fallen.</summary>
sealed class FighterViews(BattleViews views) : ReusedViews<(string Figure, bool IsEnemy, bool IsCarried), FighterView>
{
    const int BossSound = 1035;

    readonly SceneObject m_canvas = views.CreateCanvas("Character", SortLayer.Type.Character);
    readonly Dictionary<BattleObject, FighterView> m_byFighter = [];

    readonly BarRows m_barRows = new();

    public FighterView? Find(BattleObject fighter) => m_byFighter.GetValueOrDefault(fighter);

    /// <summary>
    /// For what happens to a fighter in the very step in which it comes. Null while the battle's pictures are loading.
    /// </summary>
    public FighterView? FindOrAdd(BattleObject fighter)
    {
        if (Find(fighter) == null && views.IsLoaded) AddNew();
        return Find(fighter);
    }

    /// <summary>The depth in the scene of a fighter at that place.</summary>
    public float DepthOf(Vector2 place) => m_canvas.Place.WorldZ + place.Y * Global.DepthY;

    public static string FigurePathOf(CharacterDataBase data) =>
        cCharacterResourcePath.GetSDPrefabPath(data.ResourceId, (int)data.SdCharaDrawIllust);

    // Hot: every fighter, every step.
    public void FollowStep()
    {
        foreach (var view in All) view.FollowStep();
    }

    // Hot: every fighter, every frame.
    public override void Update()
    {
        AddNew();
        base.Update();
        ArrangeBars();
    }

    protected override FighterView Create((string Figure, bool IsEnemy, bool IsCarried) look) =>
        new(views, m_canvas, views.Store.Find(look.Figure), look.IsEnemy, look.IsCarried);

    protected override void End(FighterView view)
    {
        if (m_byFighter.GetValueOrDefault(view.Fighter) == view) m_byFighter.Remove(view.Fighter);
        views.Effects.LetGo(view);
        base.End(view);
    }

    /// <summary>Units get their places for gauges first, then enemies in the order of their arrival.</summary>
    void ArrangeBars()
    {
        m_barRows.Clear();
        foreach (var view in All)
            if (view.Fighter is Player) m_barRows.AddFace(view.FacePlace);
        foreach (var view in All)
            if (view is { IsEnemy: false, IsCarried: false, HasLifeBar: true })
                view.MoveBars(new Vector2(m_barRows.AddUnit(view.BarPlace), 0f));
        foreach (var view in All)
            if (view is { IsEnemy: true, IsCarried: false, HasLifeBar: true })
                view.MoveBars(new Vector2(0f, -m_barRows.AddEnemy(view.BarPlace)));
        foreach (var view in All)
            if (view.Fighter is EnchantToken token && Find(token.EnchantTarget) is { } carrier)
                view.PutBarsOn(carrier);
    }

    void AddNew()
    {
        var battle = views.Battle;
        AddNew(battle.PlayerManager.GetBattleObjects());
        AddNew(battle.PlayerManager.LostObjects);
        AddNew(battle.EnemyManager.GetBattleObjects());
        AddNew(battle.EnemyManager.LostObjects);
        AddNew(battle.TokenManager.GetBattleObjects());
        AddNew(battle.TokenManager.LostObjects);
    }

    /// <summary>A fighter that changes into another character gets another figure.</summary>
    void AddNew<T>(IReadOnlyList<T> fighters) where T : BattleObject
    {
        for (int i = 0; i < fighters.Count; i++)
            if (Find(fighters[i]) is not { IsUpToDate: true }) Begin(fighters[i]);
    }

    void Begin(BattleObject fighter)
    {
        bool isEnemy = fighter.ObjectType.HasFlag(eBattleObjectType.Enemy);
        var view = Add((FigurePathOf(fighter.Data), isEnemy, fighter is EnchantToken))!;
        view.Begin(fighter);
        if (fighter is BossEnemy) views.Sound(BossSound);
        m_byFighter[fighter] = view;
    }
}
