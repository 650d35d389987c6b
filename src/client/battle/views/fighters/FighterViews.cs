namespace kvo.client.battle;

/// <summary>All fighters on the field, including those that are leaving and bosses that have fallen.</summary>
sealed class FighterViews(BattleViews views)
{
    const int BossSound = 1035;

    readonly SceneObject m_canvas = views.CreateCanvas("Character", SortLayer.Type.Character);
    readonly List<FighterView> m_shown = [];
    readonly Dictionary<BattleObject, FighterView> m_byFighter = [];

    /// <summary>
    /// Views that are free, by the template of their figure. The next fighter with the same figure takes one over.
    /// </summary>
    readonly Dictionary<(string Figure, bool IsEnemy), Stack<FighterView>> m_spare = [];

    readonly BarRows m_barRows = new();

    public IReadOnlyList<FighterView> All => m_shown;

    public FighterView? Find(BattleObject fighter) => m_byFighter.GetValueOrDefault(fighter);

    /// <summary>The depth in the scene of a fighter at that place.</summary>
    public float DepthOf(Vector2 place) => m_canvas.Place.WorldZ + place.Y * Global.DepthY;

    public static string FigurePathOf(CharacterDataBase data) =>
        cCharacterResourcePath.GetSDPrefabPath(data.ResourceId, (int)data.SdCharaDrawIllust);

    // Hot: every fighter, every frame.
    public void Update()
    {
        var battle = views.Battle;
        Note(battle.PlayerManager.GetBattleObjects());
        Note(battle.PlayerManager.LostObjects);
        Note(battle.EnemyManager.GetBattleObjects());
        Note(battle.EnemyManager.LostObjects);
        Note(battle.TokenManager.GetBattleObjects());
        Note(battle.TokenManager.LostObjects);

        int kept = 0;
        for (int i = 0; i < m_shown.Count; i++)
        {
            var view = m_shown[i];
            if (view.SeenInFrame == Clock.Frame || view.IsStillShown())
            {
                view.Update();
                m_shown[kept++] = view;
            }
            else End(view);
        }
        m_shown.RemoveRange(kept, m_shown.Count - kept);
        ArrangeBars();
    }

    /// <summary>Units get their places for gauges first, then enemies in the order of their arrival.</summary>
    void ArrangeBars()
    {
        m_barRows.Clear();
        foreach (var view in m_shown)
            if (view.Fighter is Player) m_barRows.AddFace(view.FacePlace);
        foreach (var view in m_shown)
            if (!view.IsEnemy && view.HasLifeBar)
                view.MoveBars(new Vector2(m_barRows.AddUnit(view.BarPlace), 0f));
        foreach (var view in m_shown)
            if (view.IsEnemy && view.HasLifeBar)
                view.MoveBars(new Vector2(0f, -m_barRows.AddEnemy(view.BarPlace)));
    }

    void Note<T>(IReadOnlyList<T> fighters) where T : BattleObject
    {
        for (int i = 0; i < fighters.Count; i++)
        {
            // A fighter that changes into another character gets another figure.
            var fighter = fighters[i];
            if (!m_byFighter.TryGetValue(fighter, out var view) || view.Data != fighter.Data) view = Begin(fighter);
            view.SeenInFrame = Clock.Frame;
        }
    }

    FighterView Begin(BattleObject fighter)
    {
        var key = (FigurePathOf(fighter.Data), fighter.ObjectType.HasFlag(eBattleObjectType.Enemy));
        if (!m_spare.TryGetValue(key, out var spare)) m_spare[key] = spare = [];
        if (!spare.TryPop(out var view))
            view = new FighterView(views, m_canvas, views.Store.Find(key.Item1), key.Item2) { Figure = key.Item1 };
        view.Begin(fighter);
        if (fighter is BossEnemy) views.Sound(BossSound);
        m_shown.Add(view);
        m_byFighter[fighter] = view;
        return view;
    }

    void End(FighterView view)
    {
        if (m_byFighter.GetValueOrDefault(view.Fighter) == view) m_byFighter.Remove(view.Fighter);
        views.Effects.LetGo(view);
        view.End();
        m_spare[(view.Figure, view.IsEnemy)].Push(view);
    }
}
