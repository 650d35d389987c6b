namespace kvo.client.battle;

/// <summary>
/// The effects of a battle, by the rows of their table: flashes, bursts and glows on a fighter or at a place, each
/// with its sound and size, until it has ended.
/// </summary>
sealed class ParticleResourceLoader(BattleViews views) : ReusedViews<string, ParticleResourceLoader.Shown>
{
    internal sealed class Shown(MultiDrawObject drawing, string path) : IReusedView
    {
        public MultiDrawObject Drawing => drawing;
        public string Path => path;

        /// <summary>The fighter whom the effect follows, or null.</summary>
        public FighterView? On { get; set; }

        /// <summary>
        /// In field units: seen from the fighter whom it follows, or else from the middle of the field.
        /// </summary>
        public Vector2 Place { get; set; }

        /// <summary>Whether it lies on the ground, with figures standing in it.</summary>
        public bool IsOnGround { get; set; }

        /// <summary>Whether it began while the battle was held, and belongs to what is happening meanwhile.</summary>
        public bool IsOfHold { get; set; }

        public bool Update() => !drawing.IsOver;

        public void End()
        {
            drawing.Show(false);
            On = null;
        }
    }

    /// <summary>In the table, this number means that the effect is drawn for the character who causes it.</summary>
    const int OwnDrawing = 999999;

    /// <summary>Shows that a fighter lands on the field.</summary>
    public const string LandingPath = "Battle/Btl_SummonPoint/Btl_Summon_SetUnit_EF.prefab";

    /// <summary>How many effects of one kind are shown at a time. More would only hide each other.</summary>
    const int MostOfAKind = 24;

    /// <summary>How far an effect on a fighter lies in front of the figure.</summary>
    const float BeforeFigure = 0.6f;
    const float BehindFigure = 0.6f;

    readonly SceneObject m_canvas = views.CreateCanvas("Effect", SortLayer.Type.Effect);

    cEffectDataTable Table => views.Battle.Setup.Tables.EffectInfoTable;

    /// <summary>The effects that every battle may need.</summary>
    public IEnumerable<string> CommonPaths =>
        [LandingPath, .. Table.table.Where(static row => row.preload).Select(static row => PathOf(row, by: null))];

    /// <param name="by">The one who causes the effect.</param>
    public static string PathOf(cEffectData row, CharacterDataBase? by)
    {
        if (row.effectId != OwnDrawing || by == null)
            return eGeneralGameObjectType.EffectObject.GetPrefabPath(row.effect);

        int skin = (int)by.SdCharaDrawIllust;
        string folder = cCharacterResourcePath.GetParticleFolderPath(by.ResourceId, skin);
        return KnownPath.Of($"{folder}/particle_{by.ResourceId}_{skin}.prefab");
    }

    /// <param name="on">The one on whom it is shown.</param>
    /// <param name="place">Where that one stands, or where the effect is shown.</param>
    /// <param name="by">The fighter that causes it, if that is another one.</param>
    public void Generate(int effectId, FieldObject? on, Vector2 place, BattleObject? by) =>
        Generate(Table.GetData(effectId), on, place, by ?? on as BattleObject);

    public void Generate(string effectName, Vector2 place) =>
        Generate(Table.GetData(effectName), on: null, place, by: null);

    /// <summary>Shows an effect at one of a fighter's places for signs.</summary>
    /// <param name="follows">Whether the effect moves with the fighter.</param>
    public void Generate(int effectId, FighterView on, cCharacterUIOffsetDataTable.Type marker, bool follows) =>
        Generate(Table.GetData(effectId), on, marker, follows);

    /// <inheritdoc cref="Generate(int, FighterView, cCharacterUIOffsetDataTable.Type, bool)"/>
    public void Generate(string effectName, FighterView on, cCharacterUIOffsetDataTable.Type marker, bool follows) =>
        Generate(Table.GetData(effectName), on, marker, follows);

    /// <summary>Plays any template once at a place of the field.</summary>
    public void PlayOnGround(string path, Vector2 place) => Play(path, null, place, size: 1f, isOnGround: true);

    // Hot: every effect, every frame.
    public override void Update()
    {
        // The tutorial only stops the clock to explain something, and may point at what an effect would cover.
        bool isHeld = views.Battle.Loop is { IsHeld: true, IsTimeStopped: false };
        foreach (var effect in All)
        {
            effect.IsOfHold &= isHeld;
            effect.Drawing.IsPaused = isHeld && !effect.IsOfHold;
            if (effect.On != null) Put(effect);
        }
        base.Update();
    }

    /// <summary>Called when a fighter has left: the effects on it go on where it was.</summary>
    public void LetGo(FighterView gone)
    {
        foreach (var effect in All)
            if (effect.On == gone) (effect.On, effect.Place) = (null, gone.Place + effect.Place);
    }

    void Generate(cEffectData? row, FieldObject? on, Vector2 place, BattleObject? by)
    {
        if (row == null) return;

        var offset = on == null
            ? Vector2.Zero : on.GetBonePosition((eBoneType)row.targetBone) * views.Battle.SizeRate;
        if (row.attach && on is BattleObject fighter && views.Fighters.FindOrAdd(fighter) is { } view)
            Play(row, by, view, offset);
        else Play(row, by, null, place + offset);
    }

    void Generate(cEffectData? row, FighterView on, cCharacterUIOffsetDataTable.Type marker, bool follows)
    {
        if (row == null) return;

        var offset = on.Floating + on.GetMarkerOffset(marker);
        if (follows) Play(row, on.Fighter, on, offset);
        else Play(row, on.Fighter, null, on.Place + offset);
    }

    void Play(cEffectData row, BattleObject? by, FighterView? on, Vector2 place)
    {
        if (row.se > 0) views.Sound(row.se, row.seRest);
        Play(PathOf(row, by?.Data), on, place, row.drawSize > 0 ? row.drawSize / 100f : 1f);
    }

    void Play(string path, FighterView? on, Vector2 place, float size, bool isOnGround = false)
    {
        if (Add(path) is not { } effect) return;

        (effect.On, effect.Place, effect.IsOnGround) = (on, place, isOnGround);
        effect.IsOfHold = views.Battle.Loop.IsHeld;
        float scale = size * views.Battle.SizeRate;
        effect.Drawing.Place.LocalScale = effect.Drawing.Scale * new Vector3(scale, scale, 1f);
        Put(effect);
        effect.Drawing.Play(isOnce: true);
    }

    void Put(Shown effect)
    {
        var place = effect.Place;
        float depth = m_canvas.Place.WorldZ;
        if (effect.On is { } on) (place, depth) = (on.Place + place, on.Depth - BeforeFigure);
        else if (effect.IsOnGround) depth = views.Fighters.DepthOf(place) + BehindFigure;
        effect.Drawing.Place.LocalPosition = new Vector3(place, depth - m_canvas.Place.WorldZ);
    }

    protected override Shown? Create(string path) =>
        All.Count(effect => effect.Path == path) < MostOfAKind && views.Store.Copy(path, m_canvas) is { } drawing
            ? new(drawing, path) : null;
}
