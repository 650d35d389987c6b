namespace kvo.client.battle;

/// <summary>What flashes, bursts and glows: on somebody or at a place, each until it has ended.</summary>
sealed class EffectViews(BattleViews views)
{
    sealed class Shown(Piece piece, string path)
    {
        public Piece Piece => piece;
        public string Path => path;

        /// <summary>Whom it follows, or null.</summary>
        public FighterView? On { get; set; }

        /// <summary>In field units; seen from whom it follows.</summary>
        public Vector2 Place { get; set; }

        /// <summary>Whoever stands there stands in it.</summary>
        public bool IsOnGround { get; set; }
    }

    /// <summary>At one moment. More of them would only hide each other.</summary>
    const int MostOfAKind = 24;

    /// <summary>What belongs to somebody lies just before his figure.</summary>
    const float BeforeFigure = 0.6f;
    const float BehindFigure = 0.6f;

    readonly SceneObject m_canvas = views.CreateCanvas("Effect", SortLayer.Type.Effect);
    readonly List<Shown> m_shown = [];
    readonly Dictionary<string, Stack<Shown>> m_spare = [];
    readonly Dictionary<cEffectData, string> m_paths = [];

    cEffectDataTable Table => views.Battle.Setup.Tables.EffectInfoTable;

    /// <summary>What every battle may need.</summary>
    public IEnumerable<string> CommonPaths => Table.table.Where(static row => row.preload).Select(PathOf);

    /// <param name="place">Where somebody stands, or where it is seen.</param>
    public void Show(int effectId, FieldObject? on, Vector2 place)
    {
        if (Table.GetData(effectId) is { } row) Show(row, on, place);
    }

    public void Show(string name, Vector2 place)
    {
        if (Table.GetData(name) is { } row) Show(row, on: null, place);
    }

    /// <summary>At one of the places that somebody has for signs.</summary>
    /// <param name="follows">It moves with him.</param>
    public void Show(cEffectData row, FighterView on, cCharacterUIOffsetDataTable.Type marker, bool follows)
    {
        if (follows) Play(row, on, on.Floating + on.GetMarkerOffset(marker));
        else Play(row, null, on.Place + on.Floating + on.GetMarkerOffset(marker));
    }

    void Show(cEffectData row, FieldObject? on, Vector2 place)
    {
        string bone = ((eBoneType)row.targetBone).GetBoneTypeName();
        var offset = on == null ? Vector2.Zero : on.GetBonePosition(bone) * views.Battle.SizeRate;
        if (row.attach && on is BattleObject one && views.Fighters.Find(one) is { } fighter) Play(row, fighter, offset);
        else Play(row, null, place + offset);
    }

    void Play(cEffectData row, FighterView? on, Vector2 place)
    {
        if (row.se > 0) views.Sound(row.se);
        Play(PathOf(row), on, place, row.drawSize > 0 ? row.drawSize / 100f : 1f);
    }

    /// <summary>Any template, once, at a place where somebody may stand.</summary>
    public void PlayOnGround(string path, Vector2 place) => Play(path, null, place, size: 1f, isOnGround: true);

    void Play(string path, FighterView? on, Vector2 place, float size, bool isOnGround = false)
    {
        if (Take(path) is not { } effect) return;

        (effect.On, effect.Place, effect.IsOnGround) = (on, place, isOnGround);
        float scale = size * views.Battle.SizeRate;
        effect.Piece.Place.LocalScale = effect.Piece.Scale * new Vector3(scale, scale, 1f);
        Put(effect);
        effect.Piece.Play(isOnce: true);
        m_shown.Add(effect);
    }

    // Hot: every effect, every frame.
    public void Update()
    {
        int kept = 0;
        for (int i = 0; i < m_shown.Count; i++)
        {
            var effect = m_shown[i];
            if (effect.Piece.IsOver)
            {
                effect.Piece.Show(false);
                effect.On = null;
                m_spare[effect.Path].Push(effect);
                continue;
            }
            if (effect.On != null) Put(effect);
            m_shown[kept++] = effect;
        }
        m_shown.RemoveRange(kept, m_shown.Count - kept);
    }

    /// <summary>Somebody is gone: what belonged to him goes on where he was.</summary>
    public void LetGo(FighterView gone)
    {
        foreach (var effect in m_shown)
            if (effect.On == gone) (effect.On, effect.Place) = (null, gone.Place + effect.Place);
    }

    public string PathOf(cEffectData row)
    {
        if (!m_paths.TryGetValue(row, out var path))
            m_paths[row] = path = eGeneralGameObjectType.EffectObject.GetPrefabPath(row.effect);
        return path;
    }

    void Put(Shown effect)
    {
        var place = effect.Place;
        float depth = m_canvas.Place.WorldZ;
        if (effect.On is { } on) (place, depth) = (on.Place + place, on.Depth - BeforeFigure);
        else if (effect.IsOnGround) depth = views.Fighters.DepthOf(place) + BehindFigure;
        effect.Piece.Place.LocalPosition = new Vector3(place, depth - m_canvas.Place.WorldZ);
    }

    Shown? Take(string path)
    {
        if (!m_spare.TryGetValue(path, out var spare)) m_spare[path] = spare = [];
        if (spare.TryPop(out var effect)) return effect;

        int count = 0;
        foreach (var shown in m_shown)
            if (shown.Path == path) count++;
        if (count >= MostOfAKind || views.Store.Find(path) is not { } template) return null;

        return new Shown(new Piece(template, m_canvas), path);
    }
}
